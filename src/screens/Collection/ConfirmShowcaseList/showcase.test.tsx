import { signIn } from '@service/testClient';
import { screen, waitFor } from '@testing-library/react-native';
import type { Showcase } from '@/data/records';
import { confirmShowcase } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';

async function openShowcase() {
  const app = await openApp(() => undefined);
  const { connection, store, user } = app;
  const me = await signIn(connection.service);
  const read = async () => (await me.get<Showcase>(`showcase/${user.id}/main`)).data;
  const { cards, stickers } = await read();
  const shown = cards.map(({ id }) => id);
  const other = connection.world.items.cards.of(user.id).find(({ id }) => !shown.includes(id));
  const [first = 0, ...rest] = shown;
  return {
    connection,
    first,
    rest,
    other: other?.id ?? 0,
    cardIds: async () => (await read()).cards.map(({ id }) => id),
    hasAllStickers: async () => (await read()).stickers.length === stickers.length,
    notices: () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
  };
}

test('a card comes to the front of the showcase, and goes again; the stickers stay', async () => {
  const { first, rest, other, cardIds, hasAllStickers, notices } = await openShowcase();
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(await cardIds()).toEqual([other, first, ...rest]);

  await settle(() => confirmShowcase({ type: 'card', cardId: first, isCardInShowcase: true }));
  await press('CONFIRM');
  await waitFor(() => expect(notices()[1]).toMatch(/^Successfully removed card/));
  expect(await cardIds()).toEqual([other, ...rest]);
  expect(await hasAllStickers()).toBe(true);
  expect(screen.queryByText(/SHOWCASE/)).toBeNull();
});

test('nothing is changed before the showcase has been read, and a refusal is told', async () => {
  const { connection, first, rest, other, cardIds, notices } = await openShowcase();
  await connection.dev('fault', { path: 'showcase/*', kind: 'drop' });
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await screen.findByText('This could not be loaded.');
  expect(screen.queryByRole('button', { name: 'CONFIRM', disabled: false })).toBeNull();

  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await connection.dev('fault', { path: 'showcase/update2', error: 'The showcase is full.' });
  await press('CONFIRM');
  await waitFor(() => expect(notices()).toEqual(['Failed to update showcase: The showcase is full.']));
  expect(await cardIds()).toEqual([first, ...rest]);
});
