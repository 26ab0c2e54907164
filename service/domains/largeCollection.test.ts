/*
 * Publishes a collection of 300 cards through the development page, then reads it back as the user
 * who received it. This covers the way from the action through the catalogue to the collection
 * summary.
 */
import type { CardTemplate, Collection, UserCollection } from '@service/records';
import { createService } from '../createService';
import { signIn } from '../testClient';

test('the development page can publish a very large collection, and gives the user most of it', async () => {
  const service = createService({ seed: 'large' });
  const published = await service.fetch(
    new Request('http://localhost:4000/dev/publish-collection', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ user: 'collector', cards: 300 }),
    }),
  );
  const { id }: Collection = (await published.json()).data;

  const client = await signIn(service);
  const { data: templates } = await client.get<CardTemplate[]>(`collections/${id}/card-templates`);
  expect(new Set(templates.map(({ uuid }) => uuid)).size).toBe(300);
  const { id: userId } = service.world.users.named('collector');
  const path = `collections/users/${userId}/user-summary?seasons=2022`;
  const { data: summary } = await client.get<UserCollection[]>(path);
  // Every fifth card is left out, so 300 / 5 = 60 are missing and 240 are owned. Further copies of
  // a card don't raise the count.
  expect(summary.find(({ collection }) => collection.id === id)).toMatchObject({ count: 240, total: 300 });
});
