import type { Achievement } from '@/data/records';

/** The nearest to its target first; one that hasn't begun comes after all that have, and the completed last. */
export function sortAchievements(quests: readonly Achievement[]): Achievement[] {
  const distance = ({ progress: { min, max } }: Achievement) => {
    if (min > 0) return max / min;
    return max > 0 ? Number.MAX_SAFE_INTEGER : Number.MAX_VALUE;
  };
  const open = quests.filter(({ completed }) => !completed);
  open.sort((one, other) => distance(one) - distance(other));
  return [...open, ...quests.filter(({ completed }) => completed)];
}

/** The one kind of coin that is shown of a quest's reward. */
export function rewardOf({ progress: { rewards } }: Achievement) {
  if (rewards.silvercoins) return { costType: 'silvercoins', price: rewards.silvercoins };
  if (rewards.craftingcoins) return { costType: 'craftingcoins', price: rewards.craftingcoins };
  return { costType: 'deruduvi', price: rewards.coins };
}

/** Of the target, 0 to 1. */
export const shareOf = ({ progress: { min, max } }: Achievement) => (max > 0 ? Math.min(1, min / max) : 0);
