/** What other sections use of this one: whether the user gets push messages, and whom they follow. */
export { setNotifications } from './LeftDrawer/push';
export { fetchFollowing } from './Search/slice';
