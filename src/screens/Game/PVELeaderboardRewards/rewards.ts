import type { CardTemplate, LeaderboardReward, PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

/** Places before shares of the board, each from the top. */
export const sortRewards = (rewards: readonly LeaderboardReward[]): LeaderboardReward[] =>
  [...rewards].sort(
    (one, other) => one.type.localeCompare(other.type) || (one.start ?? 0) - (other.start ?? 0),
  );

/** By the place in the sorted list, from 0. */
export const placementColor = (place: number): string =>
  [colors.gold, colors.silver, colors.bronze][place] ?? colors.lighterPurple;

/** "Top 10", "Top 11-50", "Top 5%". */
export const formatRewardRange = ({ type, start, stop }: LeaderboardReward): string =>
  `Top ${start ? `${start}-` : ''}${stop}${type === 'percent' ? '%' : ''}`;

/** "2 x Zarn Pack, 500 Deruduvi & 200 Silver Coins". What isn't known by name is left out. */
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
