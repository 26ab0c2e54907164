import type { Badge } from '@/data/records';
import { type BadgeEntries, badgeSections, newestBadges } from './badges';

const badge = (badgeId: number, fields: Partial<Badge> = {}) =>
  ({ badgeId, group: 'collector', tier: 'bronze', created: '2021-01-01', ...fields }) as Badge;
const inShort = (badges: BadgeEntries[]) =>
  badges.map(([{ badgeId }, ...more]) => `${badgeId}x${more.length + 1}`);

test('a profile shows the seven newest earned badges, each once', () => {
  const earned = [1, 2, 3, 4, 5, 6, 7, 8].map((id) => badge(id, { id, created: `2021-0${id}-01` }));
  const again = badge(3, { id: 30, created: '2021-12-01' });
  const newest = ['8x1', '7x1', '6x1', '5x1', '4x1', '3x2', '2x1'];
  expect(inShort(newestBadges([badge(9), ...earned, again]))).toEqual(newest);
  expect(inShort(newestBadges([again, ...earned.reverse(), badge(9)]))).toEqual(newest);
});

test('a group lists the earned badges first, the game’s by circuit and others by tier', () => {
  const inCircuit = (name: string) => ({ group: 'zarn', properties: { circuit: { name } } });
  const entries = [
    badge(1, { tier: 'solid_gold_plus' }),
    badge(2),
    badge(3, { id: 31 }),
    badge(3, { id: 32 }),
    badge(4, { id: 30, tier: 'solid_gold_plus' }),
    badge(5, inCircuit('Winter_Cup_2')),
    badge(6, { id: 6, ...inCircuit('Autumn_Cup') }),
    badge(7, inCircuit('Winter_Cup_2')),
  ];
  const sections = (group: string) =>
    badgeSections(entries, group).map(({ title, badges }) => [title, ...inShort(badges)]);
  expect(sections('collector')).toEqual([
    ['bronze', '3x2', '2x1'],
    ['solid gold_plus', '4x1', '1x1'],
  ]);
  expect(sections('zarn')).toEqual([
    ['Autumn Cup', '6x1'],
    ['Winter Cup_2', '5x1', '7x1'],
  ]);
});
