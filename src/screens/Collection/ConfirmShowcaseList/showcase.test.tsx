import type { ServiceOptions } from '@service/createService';
import { signIn } from '@service/testClient';
import { screen, waitFor } from '@testing-library/react-native';
import type { Showcase } from '@/data/records';
import { confirmShowcase } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';

async function openShowcase(options?: ServiceOptions) {
  const { connection, store, user } = await openApp(() => undefined, options);
  const me = await signIn(connection.service);
  const read = async () => {
    const { cards = [], stickers } = (await me.get<Showcase>(`showcase/${user.id}/main`)).data;
    return { cardIds: cards.map(({ id }) => id), stickers: stickers.length };
  };
  const { cardIds, stickers } = await read();
  const other = connection.world.items.cards.of(user.id).find(({ id }) => !cardIds.includes(id));
  return {
    connection,
    shown: cardIds,
    other: other?.id ?? 0,
    read,
    stickers,
    /** The cards that the showcase was last to have. */
    sent: async () => {
      const request = connection.requests.findLast(({ method }) => method === 'PATCH');
      return (await request?.json())?.cardIds;
    },
    notices: () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`),
  };
}

test('a card comes to the front of the showcase, and goes again; the stickers stay', async () => {
  const { shown, other, stickers, sent, read, notices } = await openShowcase();
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(await sent()).toEqual([other, ...shown]);

  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: true }));
  await press('CONFIRM');
  await waitFor(() => expect(notices()[1]).toMatch(/^Successfully removed card/));
  expect(new Set(await sent())).toEqual(new Set(shown));
  expect((await read()).stickers).toBe(stickers);
  expect(screen.queryByText(/SHOWCASE/)).toBeNull();
});

test('a showcase may come without its cards', async () => {
  const without = ['GET showcase/:userId/all.cards', 'Showcase.cards'];
  const { other, sent, notices } = await openShowcase({ lean: { without } });
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(await sent()).toEqual([other]);
});

test('nothing is changed before the showcase has been read, and a refusal is told', async () => {
  const { connection, shown, other, read, notices } = await openShowcase();
  await connection.dev('fault', { path: 'showcase/*', kind: 'drop' });
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await screen.findByText('This could not be loaded.');
  expect(screen.queryByRole('button', { name: 'CONFIRM', disabled: false })).toBeNull();

  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await connection.dev('fault', { path: 'showcase/update2', error: 'The showcase is full.' });
  await press('CONFIRM');
  await waitFor(() => expect(notices()).toEqual(['Failed to update showcase: The showcase is full.']));
  expect((await read()).cardIds).toEqual(shown);
});
