import type { CardTemplate, LeaderboardReward, PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

/** Sorts rewards for ranks before those for percentages, such as the top 5%. Both start with the highest ranks. */
export const sortRewards = (rewards: readonly LeaderboardReward[]): LeaderboardReward[] =>
  [...rewards].sort(
    (one, other) => one.type.localeCompare(other.type) || (one.start ?? 0) - (other.start ?? 0),
  );

/** `index` is the reward's position in the sorted list, from 0. */
export const placementColor = (index: number): string =>
  [colors.gold, colors.silver, colors.bronze][index] ?? colors.lighterPurple;

/** Returns "Top 10", "Top 11-50" or "Top 5%", for example. */
export const formatRewardRange = ({ type, start, stop }: LeaderboardReward): string =>
  `Top ${start ? `${start}-` : ''}${stop}${type === 'percent' ? '%' : ''}`;

/**
 * Returns "2 x Zarn Pack, 500 Deruduvi & 200 Silver Coins", for example (Deruduvi are nuvcoins). Items without a
 * template are left out.
 */
export function formatRewardDescription(
  reward: LeaderboardReward,
  packTemplates: readonly PackTemplate[] = [],
  cardTemplates: readonly CardTemplate[] = [],
): string {
  const nameOfPack = (id: number) => packTemplates.find((pack) => pack.id === id)?.name;
  const nameOfCard = (id: number) => cardTemplates.find((card) => card.id === id)?.title;
  const items = [
    ...reward.packTemplates.map(({ id, quantity }) => ({ quantity, name: nameOfPack(id) })),
    ...reward.cardTemplates.map(({ id, quantity }) => ({ quantity, name: nameOfCard(id) })),
  ]
    .filter(({ name }) => name !== undefined)
    .map(({ quantity, name }) => `${quantity} x ${name}`);

  const coins = [
    reward.deruduvi ? `${reward.deruduvi} Deruduvi` : '',
    reward.silvercoins ? `${reward.silvercoins} Silver Coins` : '',
  ].filter(Boolean);

  if (coins.length === 2) return [...items, coins.join(' & ')].join(', ');
  const parts = [...items, ...coins];
  return [parts.slice(0, -1).join(', '), ...parts.slice(-1)].filter(Boolean).join('& ');
}
