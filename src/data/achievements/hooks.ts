import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { UserAchievements } from '../records';
import { type CachedRead, type Reading, usePostWithJWT, useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import { claimAchievement, fetchAchievements } from './fetchers';
import { groupAchievements, nextAchievement } from './selections';

/** The first element of every quest query's key. */
export const ACHIEVEMENTS_KEY = 'achievements';

interface QuestsParams {
  categoryId: number;
  userId: number | undefined;
  /** 'ut_game': only the game's quests. */
  subgroup?: string;
}

export const achievementsKey = ({ categoryId, subgroup, userId }: QuestsParams) => [
  ACHIEVEMENTS_KEY,
  categoryId,
  subgroup,
  userId,
];

export const questsRead = (params: QuestsParams): CachedRead<UserAchievements> => [
  achievementsKey(params),
  (jwt) => fetchAchievements(jwt, Number(params.userId), params.categoryId, params.subgroup),
  // A collected reward is all that tells of a quest that another phone of the user's has ended.
  { ...CACHE_TIMES.start, meta: SHOWS_ITEMS },
];

/** A user's quests, and a callback that claims the reward of one by its id. */
export function useAchievements(params: QuestsParams, reading: Reading = {}) {
  const [queryKey, fetcher, options] = questsRead(params);
  const query = useRequestWithJWT(queryKey, fetcher, {
    ...options,
    ...reading,
    enabled: Boolean(params.userId),
  });
  const handleClaimAchievement = usePostWithJWT(claimAchievement, () =>
    queryClient.refetchQueries({ queryKey }),
  );
  return { ...query, handleClaimAchievement };
}

/** The quests as the tabs show them, with the number of rewards to claim in each. */
export function useAchievementTabs(categoryId: number, userId: number | undefined) {
  const { data, isLoading } = useAchievements({ categoryId, userId });
  return { ...groupAchievements(data), isLoading };
}

/** The one quest to feature. */
export function useNextAchievement(params: QuestsParams) {
  const [key, fetcher, options] = questsRead(params);
  return useRequestWithJWT(key, fetcher, {
    ...options,
    enabled: Boolean(params.userId),
    select: nextAchievement,
  });
}
