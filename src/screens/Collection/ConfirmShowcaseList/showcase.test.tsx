import type { ServiceOptions } from '@service/createService';
import { signIn } from '@service/testClient';
import { screen, waitFor } from '@testing-library/react-native';
import type { Showcase } from '@/data/records';
import { confirmShowcase } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

async function openShowcase(options?: ServiceOptions) {
  const { connection, toasts, user } = await openApp(() => undefined, options);
  const me = await signIn(connection.service);
  const read = async () => {
    const { cards = [], stickers } = (await me.get<Showcase>(`showcase/${user.id}/main`)).data;
    return { cardIds: cards.map(({ id }) => id), stickers: stickers.length };
  };
  const { cardIds, stickers } = await read();
  const other = connection.world.items.cards.of(user.id).find(({ id }) => !cardIds.includes(id));
  return {
    connection,
    me,
    shown: cardIds,
    other: other?.id ?? 0,
    read,
    stickers,
    /** Card ids in the last request that changed the showcase. */
    sent: async () => {
      const request = connection.requests.findLast(({ method }) => method === 'PATCH');
      return (await request?.json())?.cardIds;
    },
    toasts,
  };
}

test('a card is added at the front of the showcase and can be removed again; the stickers stay', async () => {
  const { shown, other, stickers, sent, read, toasts } = await openShowcase();
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(await sent()).toEqual([other, ...shown]);

  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: true }));
  await press('CONFIRM');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Successfully removed card/));
  expect(new Set(await sent())).toEqual(new Set(shown));
  expect((await read()).stickers).toBe(stickers);
  expect(screen.queryByText(/SHOWCASE/)).toBeNull();
});

test('a card can be added even if the service sends no list of cards', async () => {
  const without = ['GET showcase/:userId/all.cards', 'Showcase.cards'];
  const { other, sent, toasts } = await openShowcase({ lean: { without } });
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(await sent()).toEqual([other]);
});

test('changes made on another phone while the dialog was open are kept', async () => {
  const { me, shown, other, sent, toasts } = await openShowcase();
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await screen.findByText('ADD TO SHOWCASE');
  await me.patch('showcase/update2', { cardIds: shown.slice(1), stickerIds: [] });
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully added card/)]));
  expect(new Set(await sent())).toEqual(new Set([other, ...shown.slice(1)]));
});

test('nothing changes if the showcase fails to load, and the dialog stays open for another try', async () => {
  const { connection, shown, other, read, sent, toasts } = await openShowcase();
  await connection.dev('fault', { path: 'showcase/*', kind: 'drop' });
  await settle(() => confirmShowcase({ type: 'card', cardId: other, isCardInShowcase: false }));
  await press('CONFIRM');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/No connection/)]));
  expect(await sent()).toBeUndefined();

  await connection.dev('clear-faults');
  await connection.dev('fault', { path: 'showcase/update2', error: 'The showcase is full.', times: 1 });
  skipCooldown();
  await press('CONFIRM');
  await waitFor(() => expect(toasts()[1]).toBe('Failed to update showcase: The showcase is full.'));
  expect((await read()).cardIds).toEqual(shown);
  skipCooldown();
  await press('CONFIRM');
  await waitFor(() => expect(toasts()[2]).toMatch(/^Successfully added card/));
});
