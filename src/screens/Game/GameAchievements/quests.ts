import type { Achievement } from '@/data/records';

/** Puts the most advanced quests first, then those that haven't begun, and completed ones last. */
export function sortAchievements(quests: readonly Achievement[]): Achievement[] {
  const distance = ({ progress: { min, max } }: Achievement) => {
    if (min > 0) return max / min;
    return max > 0 ? Number.MAX_SAFE_INTEGER : Number.MAX_VALUE;
  };
  const open = quests.filter(({ completed }) => !completed);
  open.sort((one, other) => distance(one) - distance(other));
  return [...open, ...quests.filter(({ completed }) => completed)];
}

/** Only one kind of coin is shown for a quest, even if its reward has several. */
export function rewardOf({ progress: { rewards } }: Achievement) {
  if (rewards.silvercoins) return { costType: 'silvercoins', price: rewards.silvercoins };
  if (rewards.craftingcoins) return { costType: 'craftingcoins', price: rewards.craftingcoins };
  return { costType: 'deruduvi', price: rewards.coins };
}

export const progressFraction = ({ progress: { min, max } }: Achievement) =>
  max > 0 ? Math.min(1, min / max) : 0;
