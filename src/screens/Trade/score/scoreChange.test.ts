/*
 * Checks the rules for score changes against a table of ratings, including rounding, equal copies
 * and a last copy.
 */
import { giverScoreChange, receiverScoreChange, signed, stickerGiverScoreChange } from './scoreChange';

const copies = (...ratings: number[]) => ratings.map((rating) => ({ rating }));

test.each<[rule: typeof giverScoreChange, rating: number, copies: number[], change: string, needs: boolean]>([
  [giverScoreChange, 1.2, [1, 1.2], '-2', false],
  [giverScoreChange, 1.2, [1.2, 1.2], '0', false],
  [giverScoreChange, 1, [1, 1.2], '0', false],
  [giverScoreChange, 0.95, [0.95], '-10', true],
  [giverScoreChange, 0.04, [0.04], '0', true],
  [receiverScoreChange, 1.2, [], '+12', true],
  [receiverScoreChange, 1.15, [], '+12', true],
  // As a floating-point number, 1.2 - 1.1 is a little less than 0.1.
  [receiverScoreChange, 1.2, [1.1, 0.3], '+1', false],
  [receiverScoreChange, 1.2, [1.2], '0', false],
  [receiverScoreChange, 0.04, [], '0', true],
  [stickerGiverScoreChange, 1.2, [1.2, 0.3], '0', false],
  [stickerGiverScoreChange, 1.2, [1.2], '-12', false],
])(
  '%p: with an item rated %f and copies rated %j, the score changes by %s',
  (rule, rating, owned, change, needs) => {
    // For a card rated 1.2 and copies rated 1.1 and 0.3, the receiver's best copy improves by just
    // under 0.1. Ten times that rounds to 1, and `signed` makes it "+1". Without rounding, the
    // figure would have a long decimal tail.
    const result = rule({ rating }, copies(...owned));
    expect([signed(result.change), result.needs]).toEqual([change, needs]);
  },
);
