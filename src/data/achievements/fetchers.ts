/*
 * Loads a user's quests for a category, and claims a reward by quest id. The three quest lists
 * pass through `recordsOf` before callers see them, while the response's other fields are handed
 * on as they came.
 */
import { fetchData } from '../fetchData';
import type { UserAchievements } from '../records';
import { recordsOf } from '../recordsOf';

export async function fetchAchievements(
  jwt: string,
  userId: number,
  categoryId: number,
  subGroup?: string,
): Promise<UserAchievements> {
  const response = await fetchData<UserAchievements>(jwt, `achievements/${userId}/user`, {
    query: { categoryId, subGroup },
  });
  return {
    ...response,
    achievements: recordsOf(response.achievements, 'progress'),
    daily: recordsOf(response.daily, 'progress'),
    weekly: recordsOf(response.weekly, 'progress'),
  };
}

export const claimAchievement = (jwt: string, id: number) =>
  fetchData<unknown>(jwt, `achievements/claim/${id}`, { method: 'POST' });
