/*
 * Tests the user search and following through the API. Each test creates its own service with a
 * fixed seed, so the tests don't affect each other. The second one relies on the seeded data, in
 * which the collector and the rival follow each other.
 */
import type { User, UserWithFollowers } from '@service/records';
import { createService } from '../createService';
import { signIn } from '../testClient';
import { RIVAL } from '../world/seedUsers';

const namesOf = (users: User[]) => users.map(({ username }) => username);

test('the search finds parts of usernames, with an exact match first', async () => {
  const client = await signIn(createService({ seed: 'test' }));
  // Searches in capitals to show that case doesn't matter.
  const { data: found } = await client.get<User[]>('users/search?username=AMBER');
  expect(found.length).toBeGreaterThan(0);
  expect(namesOf(found).every((name) => name.includes('amber'))).toBe(true);
  expect(namesOf((await client.get<User[]>('users/search?username=rival')).data)[0]).toBe('rival');
  expect(found[0]).not.toHaveProperty('email');
});

test('following and unfollowing a user takes effect immediately', async () => {
  const service = createService({ seed: 'test' });
  const client = await signIn(service);
  const rival = service.world.users.named(RIVAL.username);
  const relation = async () => (await client.get<UserWithFollowers>(`users/user/${rival.id}`)).data.followers;
  const followers = async () =>
    namesOf((await client.get<{ users: User[] }>(`followers/${rival.id}?list=followers`)).data.users);
  // Both fields hold the rival's id; which of them is present tells the direction.
  expect(await relation()).toEqual({ followingUserId: rival.id, followedBackByUserId: rival.id });

  await client.post(`followers/${rival.id}/unfollow`);
  // Unfollowing removes one direction, so the rival still follows the collector.
  expect(await relation()).toEqual({ followedBackByUserId: rival.id });
  expect(await followers()).not.toContain('collector');

  await client.post(`followers/${rival.id}/follow`);
  expect(await followers()).toContain('collector');
});
