/** What other sections use of this one: the own account's requests, and whom the user follows. */
export { updateUserAvatar } from './LeftDrawer/avatar';
export { setNotifications } from './LeftDrawer/push';
export { getReferralsUser } from './LeftDrawer/slice';
export { fetchFollowing } from './Search/slice';
