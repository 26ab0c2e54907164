/*
 * Connects the quest requests to the query cache. `questsQuery` ties a key to its fetcher and
 * options, so the full lists and the featured quest share one cache entry when their parameters
 * match, and differ only in what they select from it. Claiming a reward refetches that entry,
 * which updates both.
 */
import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { UserAchievements } from '../records';
import { type HookOptions, type SharedQuery, usePostWithJWT, useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import { claimAchievement, fetchAchievements } from './fetchers';
import { groupAchievements, nextAchievement } from './selections';

export const ACHIEVEMENTS_KEY = 'achievements';

interface QuestsParams {
  categoryId: number;
  userId: number | undefined;
  /** 'ut_game' for only the game's quests. */
  subgroup?: string;
}

export const achievementsKey = ({ categoryId, subgroup, userId }: QuestsParams) => [
  ACHIEVEMENTS_KEY,
  categoryId,
  subgroup,
  userId,
];

/**
 * Without a `userId`, `Number(undefined)` is NaN and the path would become
 * `achievements/NaN/user`, so whoever runs this query must keep it disabled until the id is known,
 * as the hooks below do.
 */
export const questsQuery = (params: QuestsParams): SharedQuery<UserAchievements> => [
  achievementsKey(params),
  (jwt) => fetchAchievements(jwt, Number(params.userId), params.categoryId, params.subgroup),
  // Refetch the quests when the user's items change: the user may have collected a reward on another phone.
  { ...CACHE_TIMES.start, meta: SHOWS_ITEMS },
];

export function useAchievements(params: QuestsParams, hookOptions: HookOptions = {}) {
  const [queryKey, fetcher, options] = questsQuery(params);
  // `enabled` comes after `hookOptions`, so a caller can't switch the query on while the user is
  // unknown.
  const query = useRequestWithJWT(queryKey, fetcher, {
    ...options,
    ...hookOptions,
    enabled: Boolean(params.userId),
  });
  const handleClaimAchievement = usePostWithJWT(claimAchievement, () =>
    queryClient.refetchQueries({ queryKey }),
  );
  return { ...query, handleClaimAchievement };
}

export function useAchievementTabs(categoryId: number, userId: number | undefined) {
  const { data, isLoading } = useAchievements({ categoryId, userId });
  return { ...groupAchievements(data), isLoading };
}

export function useNextAchievement(params: QuestsParams) {
  const [key, fetcher, options] = questsQuery(params);
  return useRequestWithJWT(key, fetcher, {
    ...options,
    enabled: Boolean(params.userId),
    select: nextAchievement,
  });
}
