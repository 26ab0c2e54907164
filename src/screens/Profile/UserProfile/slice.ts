import { dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, noopAction, type ScreenSlice } from '@/core/slices/helpers';
import { sendOrder } from '@/core/slices/sendOrder';
import { queryClient } from '@/data/queryClient';
import { userKey } from '@/data/queryHooks';
import type { UserWithFollowers } from '@/data/records';
import type { Thunk } from '@/network/types';
import { fetchFollowing } from '@/screens/Nav/shared';
import { t } from '@/translations/t';

declare module '@/core/state' {
  interface ScreenStates {
    'profile/UserProfile': ScreenSlice;
  }
}

/** Counts the changes below. What the profile shows comes from the cache, which keeps each user apart. */
export const userProfileSlice = createScreenSlice({
  name: 'nuvramobile/screens/profile/UserProfile',
  initialState,
  reducers: {},
});

const change =
  (userId: number, way: 'follow' | 'unfollow'): Thunk =>
  (dispatch) =>
    dispatch(
      sendOrder<unknown>({
        slice: userProfileSlice,
        name: `${way} ${userId}`,
        request: { method: 'POST', url: `followers/${userId}/${way}` },
        findOut: async (ask) => {
          const answer = dataOf(await ask<UserWithFollowers>({ url: `users/user/${userId}` }));
          return answer && Boolean(answer.followers.followingUserId) === (way === 'follow');
        },
        // The button tells.
        onDone: () => noopAction('Followers changed'),
        failedTitle: t('notification_requestFailed', 'Request failed'),
        // Who follows whom is shown by profiles, by the side menu's list and by the Home tab.
        refresh: () => {
          void queryClient.invalidateQueries({ queryKey: userKey() });
          dispatch(fetchFollowing('following'));
        },
      }),
    );

export const followUser = (userId: number) => change(userId, 'follow');
export const unfollowUser = (userId: number) => change(userId, 'unfollow');
