/*
 * Follows or unfollows a user through one factory for both directions, and reports success by
 * watching the store.
 */
import { following } from '@service/domains/people';
import { followUser, unfollowUser } from '@/screens/Profile/UserProfile/slice';
import type { Prepare, Scenarios } from './scenario';

/** No toast reports success. Instead, the refetched list of followed users shows it. */
const follow =
  (way: 'follow' | 'unfollow'): Prepare =>
  ({ connection: { world }, store, user }) => {
    const followed = () => following(world).get(user.id) ?? new Set();
    // Picks someone in the opposite state, so `count` is 0 before the order.
    const other = world.users
      .all()
      .find(({ id }) => id !== user.id && followed().has(id) === (way === 'unfollow'));
    if (!other) throw new Error('No such user');
    // Shared by all presses: each one subscribes anew, but the change is told only once.
    let isReported = false;
    // Undefined while there is no list, which equals neither true nor false, so a missing list
    // isn't mistaken for a successful unfollow.
    const isInList = () => store.getState().screens.nav.Search.following?.some(({ id }) => id === other.id);
    return {
      path: `followers/${other.id}/${way}`,
      press: (tell) => {
        store.subscribe(() => {
          if (isReported || isInList() !== (way === 'follow')) return;
          isReported = true;
          tell('The list has changed');
        });
        return way === 'follow' ? followUser(other.id) : unfollowUser(other.id);
      },
      count: () => Number(followed().has(other.id) === (way === 'follow')),
      done: 'The list has changed',
    };
  };

export const userOrders = {
  'follow user': follow('follow'),
  'unfollow user': follow('unfollow'),
} satisfies Partial<Scenarios>;
