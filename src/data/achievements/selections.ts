/*
 * Ranks quests, picks the one to feature, and splits a response into four tabs with their
 * claimable totals. Sorting works on copies, so the cached response keeps its own order.
 */
import type { Achievement, UserAchievements } from '../records';
import { recordsOf } from '../recordsOf';

const isClaimable = ({ progress }: Achievement) => progress?.claimAvailable === true;

/**
 * Also true for a quest that has a claimable reward but no `completed` value.
 */
export const isDone = (quest: Achievement) => isClaimable(quest) || Boolean(quest.completed);

/** The closer a quest is to its target, the smaller the result. Quests without progress are sorted by their ids. */
const distanceToTarget = ({ id, progress }: Achievement) =>
  progress?.min ? progress.max / progress.min : id;

/**
 * Equal distances fall back to the lower id, which keeps the order the same whatever order the
 * service sends.
 */
const byDistance = (one: Achievement, other: Achievement) =>
  distanceToTarget(one) - distanceToTarget(other) || one.id - other.id;

/**
 * Lower groups come first. The claimable check must precede the `completed` check, because a quest
 * can be both and would otherwise sink to the end with its reward unclaimed.
 */
const sortGroupOf = (quest: Achievement) => {
  if (isClaimable(quest)) return 0;
  if (quest.completed) return 3;
  return quest.progress?.min ? 1 : 2;
};

/**
 * Sorts quests: claimable ones first, then those in progress, closest to their target first. Completed ones come last.
 */
export const sortQuests = (quests: readonly Achievement[]): Achievement[] =>
  [...quests].sort((one, other) => sortGroupOf(one) - sortGroupOf(other) || byDistance(one, other));

/** The quest to feature: a claimable one, or else the next unfinished one. */
export function nextAchievement({ achievements, daily, weekly }: UserAchievements): Achievement | undefined {
  // Each list is sorted separately and then joined, so the order of the lists outweighs the
  // distance: a claimable quest in `achievements` beats one in `daily`.
  const claimable = [achievements, weekly, daily].flatMap(sortQuests).find(isClaimable);
  if (claimable) return claimable;
  for (const quests of [daily, achievements, weekly]) {
    // `filter` returns a new array, so sorting it in place leaves the response alone. `byDistance`
    // ignores the sort groups here, so an unstarted quest with id 1 comes before one at 10 / 5 =
    // 2.
    const [next] = quests.filter(({ completed }) => !completed).sort(byDistance);
    if (next) return next;
  }
  return undefined;
}

type Tabs<Value> = Record<'completed' | 'incompleted' | 'daily' | 'weekly', Value>;

interface GroupedAchievements {
  groups: Tabs<Achievement[]>;
  groupClaimableTotals: Tabs<number>;
  dailyEndAt: string;
  weeklyEndAt: string;
}

/**
 * Every call without data returns this same object, so callers must not change its arrays.
 */
const groupedAchievementsInitialData: GroupedAchievements = {
  groups: { completed: [], incompleted: [], daily: [], weekly: [] },
  groupClaimableTotals: { completed: 0, incompleted: 0, daily: 0, weekly: 0 },
  dailyEndAt: '',
  weeklyEndAt: '',
};

const claimableIn = (quests: readonly Achievement[]) => quests.filter(isClaimable).length;

export function groupAchievements(data?: UserAchievements): GroupedAchievements {
  if (!data) return groupedAchievementsInitialData;
  // The defaults replace only undefined, not null.
  const { dailyEndAt = '', weeklyEndAt = '' } = data;
  const general = recordsOf(data.achievements);
  // The general quests are divided by `completed` alone, so a completed quest with a reward to
  // claim is in the completed tab and counts towards that tab's total.
  const groups = {
    completed: sortQuests(general.filter(({ completed }) => completed)),
    incompleted: sortQuests(general.filter(({ completed }) => !completed)),
    daily: sortQuests(recordsOf(data.daily)),
    weekly: sortQuests(recordsOf(data.weekly)),
  };
  const groupClaimableTotals = {
    completed: claimableIn(groups.completed),
    incompleted: claimableIn(groups.incompleted),
    daily: claimableIn(groups.daily),
    weekly: claimableIn(groups.weekly),
  };
  return { groups, groupClaimableTotals, dailyEndAt, weeklyEndAt };
}
