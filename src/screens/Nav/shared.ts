export { setNotifications, syncPushChoice } from './LeftDrawer/push';
export { fetchFollowing } from './Search/slice';
