import { RIVAL } from '@service/world/seedUsers';
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { transport } from '@/platform/http';
import { startService } from '@/testing/startService';
import { queryClient } from '../queryClient';
import { useAllUserOwnedCards } from './hooks';

/** Milliseconds. */
const FRAME = 16;

afterEach(() => {
  cleanup();
  queryClient.clear();
});

test('thousands of cards are read page by page without holding up the screen', async () => {
  const { service, calls, signIn } = startService();
  const { world } = service;
  await signIn();
  const rival = world.users.byEmail(RIVAL.email)?.id ?? 0;
  const [template] = world.catalogue.cardTemplates.filter(
    ({ categoryId, inCirculation, season }) =>
      categoryId === 1 && inCirculation === 0 && season.id === '2022',
  );
  const before = world.items.cards.of(rival).length;
  for (let count = before; count < 5000; count++) world.items.mintCard(template?.id ?? 0, rival);
  const expected = world.items.cards
    .of(rival)
    .filter(({ cardTemplateId }) => world.catalogue.cardTemplate(cardTemplateId).categoryId === 1);

  // The app's own work after an answer: until the next request, and at the end until the screen has it.
  const pauses: number[] = [];
  let arrived = 0;
  const send = transport.fetch;
  transport.fetch = async (...request) => {
    if (arrived) pauses.push(performance.now() - arrived);
    const response = await send(...request);
    const text = await response.text();
    await new Promise((resolve) => setTimeout(resolve, 0));
    arrived = performance.now();
    return new Response(text, response);
  };
  const { result } = renderHook(() => ({ ...useAllUserOwnedCards({ userId: rival, categoryId: 1 }) }));
  await waitFor(() => expect(result.current.data).toHaveLength(expected.length), { timeout: 10_000 });
  const ends: number[] = [];
  for (let count = 0; count < 3; count++) {
    arrived = 0;
    await act(() => result.current.refetch());
    ends.push(performance.now() - arrived);
  }
  transport.fetch = send;

  expect(calls.filter((call) => call.includes('cards/owned/users/'))).toHaveLength(
    4 * Math.ceil(expected.length / 200),
  );
  // The machine has other things to do as well, hence the middle one and the best.
  const [middle] = pauses.sort((one, other) => one - other).slice(pauses.length / 2);
  expect(middle).toBeLessThan(FRAME);
  expect(Math.min(...ends)).toBeLessThan(FRAME);
});
