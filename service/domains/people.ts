/*
 * Lets users find, view, follow and unfollow each other. Who follows whom is kept per world as one
 * set of ids for each user, and the routes get followers by searching these sets in reverse. The
 * follow route and the development action share the function follow, so both obey the same rules
 * and advance quests.
 */
import type { User, UserWithFollowers } from '@service/records';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { domainState } from '../world/parts';
import { DEMO, RIVAL } from '../world/seedUsers';
import type { World } from '../world/World';
import { advanceQuests } from './quests/book';

const MAX_RESULTS = 20;

/** The ids of the users whom each user follows, latest last. */
export const following = domainState((world) => {
  const lists = new Map<number, Set<number>>(world.users.all().map(({ id }) => [id, new Set()]));
  seedFollowing(world, lists);
  return lists;
});

/**
 * Makes the demo user and the rival follow each other and some of the crowd, and lets other users
 * follow both. The two are added last to each other's lists, which makes them the latest. If
 * either is missing, all lists stay empty.
 */
function seedFollowing({ users, random: randomFor }: World, lists: Map<number, Set<number>>) {
  const random = randomFor('followers');
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (!demo || !rival) return;
  const crowd = users.all().filter((user) => user !== demo && user !== rival && user.verifiedEmail);
  const follow = (userId: number, others: { id: number }[]) =>
    lists.set(userId, new Set(others.map(({ id }) => id)));
  follow(demo.id, [...random.some(crowd, 16), rival]);
  follow(rival.id, [...random.some(crowd, 4), demo]);
  for (const user of random.some(crowd, 23)) follow(user.id, [demo, rival]);
}

export const people: Domain = ({ api, world, dev }) => {
  const { users } = world;
  // A user without an entry gets a new empty set that isn't stored. Adding to it would be lost,
  // which is why follow stores a whole new set.
  const followedBy = (userId: number) => following(world).get(userId) ?? new Set<number>();
  const shown = (ids: Iterable<number>): User[] => [...ids].map((id) => users.shown(users.get(id)));

  function follow(userId: number, otherId: number) {
    if (userId === users.get(otherId).id) refuse('You can’t follow yourself.');
    // Following someone twice ends here, so the repeat doesn't advance a quest.
    if (followedBy(userId).has(otherId)) return;
    following(world).set(userId, new Set([...followedBy(userId), otherId]));
    advanceQuests(world, userId, 'follow');
  }

  api.get('users/search', ({ query }): User[] => {
    const text = query.text('username').trim().toLowerCase();
    // Blank text is part of any username, so without this line it would find everyone.
    if (text === '') return [];
    const found = users.all().filter(({ username }) => username.toLowerCase().includes(text));
    const rank = ({ username }: User) => (username.toLowerCase() === text ? 0 : 1);
    // Sorts before cutting to 20, so an exact match can't be cut off. The sort is stable and
    // leaves the other matches in their order.
    return found
      .sort((one, other) => rank(one) - rank(other))
      .slice(0, MAX_RESULTS)
      .map(users.shown);
  });

  api.get('users/user/:userId', ({ path, user }): UserWithFollowers => {
    const other = users.get(path.id('userId'));
    return {
      user: { ...users.shown(other), country: other.country ?? '' },
      followers: {
        ...(followedBy(user.id).has(other.id) ? { followingUserId: other.id } : {}),
        ...(followedBy(other.id).has(user.id) ? { followedBackByUserId: other.id } : {}),
      },
    };
  });

  api.get('followers/:userId', ({ path, query }) => {
    const { id } = users.get(path.id('userId'));
    // Goes through all users, as the sets hold one direction only. It is a function so that the
    // search runs just when followers are requested.
    const followers = () => users.all().filter((other) => followedBy(other.id).has(id));
    return {
      users: query.text('list') === 'followers' ? followers().map(users.shown) : shown(followedBy(id)),
    };
  });

  api.post('followers/:userId/follow', ({ path, user }) => follow(user.id, path.id('userId')));
  api.post('followers/:userId/unfollow', ({ path, user }) => {
    // Deleting an id that isn't in the set does nothing, so unfollowing twice is no error.
    followedBy(user.id).delete(users.get(path.id('userId')).id);
  });

  dev.action(
    'follow',
    'Make one user follow another',
    { user: RIVAL.username, other: 'collector' },
    (input) => follow(users.named(input.text('user')).id, users.named(input.text('other')).id),
  );
};
