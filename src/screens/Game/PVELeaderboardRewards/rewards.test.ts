/*
 * Checks the order of the rewards and the texts that describe them. The `reward` builder yields an
 * empty reward for ranks, without a `start`, and each case adds what it needs.
 */
import type { CardTemplate, LeaderboardReward, PackTemplate } from '@/data/records';
import { formatRewardDescription, formatRewardRange, sortRewards } from './rewards';

const reward = (part: Partial<LeaderboardReward>): LeaderboardReward => ({
  type: 'count',
  stop: 10,
  packTemplates: [],
  cardTemplates: [],
  deruduvi: 0,
  silvercoins: 0,
  ...part,
});

test('rewards for ranks come before those for percentages, and both start with the highest ranks', () => {
  const rewards = [
    reward({ type: 'percent', start: 1, stop: 5 }),
    reward({ start: 0, stop: 10 }),
    reward({ start: 11, stop: 50 }),
    reward({ type: 'percent', stop: 1 }),
  ];
  // "count" sorts before "percent" alphabetically. A `start` of 0 and a missing one are treated
  // alike: both sort first and leave out the lower bound, which gives "Top 10" and "Top 1%".
  expect(sortRewards(rewards).map(formatRewardRange)).toEqual(['Top 10', 'Top 11-50', 'Top 1%', 'Top 1-5%']);
});

/**
 * The casts allow templates with just the fields that the description reads: `name` for packs, but
 * `title` for cards.
 */
const packs = [{ id: 1, name: 'Pack' }] as PackTemplate[];
const cards = [{ id: 2, title: 'Card' }] as CardTemplate[];
const pack = { packTemplates: [{ id: 1, quantity: 2 }] };
const card = { cardTemplates: [{ id: 2, quantity: 1 }] };

test.each<[Partial<LeaderboardReward>, string]>([
  [{}, ''],
  [pack, '2 x Pack'],
  [{ ...pack, ...card }, '2 x Pack& 1 x Card'],
  [{ ...pack, ...card, deruduvi: 500 }, '2 x Pack, 1 x Card& 500 Deruduvi'],
  [{ ...pack, deruduvi: 500, silvercoins: 200 }, '2 x Pack, 500 Deruduvi & 200 Silver Coins'],
  [{ silvercoins: 200 }, '200 Silver Coins'],
  [{ deruduvi: 500, silvercoins: 200 }, '500 Deruduvi & 200 Silver Coins'],
  // The template of this pack is missing.
  [{ packTemplates: [{ id: 9, quantity: 1 }], silvercoins: 200 }, '200 Silver Coins'],
])('a reward of %j is described as "%s"', (part, text) => {
  expect(formatRewardDescription(reward(part), packs, cards)).toBe(text);
});
