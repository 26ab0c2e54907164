import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { userKey } from '@/data/queryHooks';
import type { AppAction, Thunk } from '@/network/types';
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

/** Who follows whom is shown by profiles, by the side menu's list and by the Home tab. */
const refresh = (): Thunk => (dispatch) => {
  void queryClient.invalidateQueries({ queryKey: userKey() });
  dispatch(fetchFollowing('following'));
};

const change = (userId: number, way: 'follow' | 'unfollow'): AppAction =>
  userProfileSlice.request({
    method: 'POST',
    url: `followers/${userId}/${way}`,
    refresh,
    onError: ({ response, message }) =>
      addNotification({
        type: 'error',
        title: t('notification_requestFailed', 'Request failed'),
        subtitle: response || message,
      }),
  });

export const followUser = (userId: number) => change(userId, 'follow');
export const unfollowUser = (userId: number) => change(userId, 'unfollow');
