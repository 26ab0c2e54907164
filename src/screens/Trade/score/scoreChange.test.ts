import { ownersChange, receiversChange, signed, stickerOwnersChange } from './scoreChange';

const copies = (...ratings: number[]) => ratings.map((rating) => ({ rating }));

test.each<[rule: typeof ownersChange, rating: number, copies: number[], change: string, needs: boolean]>([
  [ownersChange, 1.2, [1, 1.2], '-2', false],
  [ownersChange, 1.2, [1.2, 1.2], '0', false],
  [ownersChange, 1, [1, 1.2], '0', false],
  [ownersChange, 0.95, [0.95], '-10', true],
  [ownersChange, 0.04, [0.04], '0', true],
  [receiversChange, 1.2, [], '+12', true],
  [receiversChange, 1.15, [], '+12', true],
  // As a floating-point number, 1.2 - 1.1 is a little less than 0.1.
  [receiversChange, 1.2, [1.1, 0.3], '+1', false],
  [receiversChange, 1.2, [1.2], '0', false],
  [receiversChange, 0.04, [], '0', true],
  [stickerOwnersChange, 1.2, [1.2, 0.3], '0', false],
  [stickerOwnersChange, 1.2, [1.2], '-12', false],
])(
  '%p: with an item rated %f and copies rated %j, the score changes by %s',
  (rule, rating, owned, change, needs) => {
    const result = rule({ rating }, copies(...owned));
    expect([signed(result.change), result.needs]).toEqual([change, needs]);
  },
);
