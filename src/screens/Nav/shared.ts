/** What other sections use of this one: the own account's requests, whom the user follows, and the notices. */
export { updateUserAvatar } from './LeftDrawer/avatar';
export { NotificationTrigger } from './LeftDrawer/NotificationTrigger';
export { setNotifications } from './LeftDrawer/push';
export { getReferralsUser } from './LeftDrawer/slice';
export { fetchFollowing } from './Search/slice';
