import { fetchData } from '../fetchData';
import type { UserAchievements } from '../records';
import { recordsOf } from '../recordsOf';

export async function fetchAchievements(
  jwt: string,
  userId: number,
  categoryId: number,
  subGroup?: string,
): Promise<UserAchievements> {
  const answer = await fetchData<UserAchievements>(jwt, `achievements/${userId}/user`, {
    query: { categoryId, subGroup },
  });
  return {
    ...answer,
    achievements: recordsOf(answer.achievements, 'progress'),
    daily: recordsOf(answer.daily, 'progress'),
    weekly: recordsOf(answer.weekly, 'progress'),
  };
}

export const claimAchievement = (jwt: string, id: number) =>
  fetchData<unknown>(jwt, `achievements/claim/${id}`, { method: 'POST' });
