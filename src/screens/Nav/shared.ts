/** What other sections need from this one: the push setting, whom the user follows, and the user's followers. */
export { setNotifications, syncPushChoice } from './LeftDrawer/push';
export { fetchFollowing } from './Search/slice';
