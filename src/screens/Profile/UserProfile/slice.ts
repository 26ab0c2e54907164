import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, noopAction, type ScreenSlice } from '@/core/slices/helpers';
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

/** `loading` counts running requests to follow or unfollow a user. The profiles are in the query cache. */
export const userProfileSlice = createScreenSlice({
  name: 'nuvramobile/screens/profile/UserProfile',
  initialState,
  reducers: {},
});

const changeFollowing =
  (userId: number, action: 'follow' | 'unfollow'): Thunk =>
  (dispatch) =>
    dispatch(
      sendOrder({
        slice: userProfileSlice,
        kind: action === 'follow' ? 'follow user' : 'unfollow user',
        name: `${action} ${userId}`,
        request: { method: 'POST', url: `followers/${userId}/${action}` },
        reconcile: async (ask) => {
          const user = dataOf(await ask<UserWithFollowers>({ url: `users/user/${userId}` }));
          if (!user) return UNKNOWN;
          const isFollowing = Boolean(user.followers.followingUserId);
          return isFollowing === (action === 'follow') ? done() : NOT_DONE;
        },
        // No toast: the button shows the change.
        onDone: () => noopAction('Followers changed'),
        failedTitle: t('notification_notPossible', 'That didn’t work'),
        refresh: () => {
          void queryClient.invalidateQueries({ queryKey: userKey() });
          dispatch(fetchFollowing('following'));
        },
      }),
    );

export const followUser = (userId: number) => changeFollowing(userId, 'follow');
export const unfollowUser = (userId: number) => changeFollowing(userId, 'unfollow');
