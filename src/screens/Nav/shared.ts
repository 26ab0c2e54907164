/** What other sections use of this one: whether the user gets push messages, and whom they follow. */
export { followPushChoice, setNotifications } from './LeftDrawer/push';
export { fetchFollowing } from './Search/slice';
