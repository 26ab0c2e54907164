/*
 * Checks which button the summary of a pack offers and where CLOSE leads. The first test shows the
 * summary directly with a chosen balance and price, and the others open real packs from the user's
 * list. They all start from a user whose packs have been replaced by a known number of one
 * template.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { setUserFunds } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import type { PackTemplate } from '@/data/records';
import { viewOwnedPacks, viewPackSummary } from '@/routes/packs';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/** Starts the app for a user who has this many packs of one template, and no others. */
async function startWith(amount: number, change: Partial<PackTemplate> = {}) {
  const { connection, store, user } = await openApp(() => {}, { lean: { without: ['Pack.packTemplateId'] } });
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === 'Last Call Pack');
  if (!template) throw new Error('No pack');
  // This changes the template in the test's own catalogue. The cost of 500 comes first, so a case
  // may override it.
  Object.assign(template, { cost: 500, ...change });
  // The loop runs over a copy, because removing packs while iterating over the original could skip
  // some.
  for (const pack of [...items.packs.of(user.id)]) items.packs.remove(pack);
  for (let count = 0; count < amount; count++) items.addPack(template.id, user.id);
  return { connection, store, template };
}

// The balance must be higher than the price: 500 isn't enough for 500, but 501 is. A sale price of
// 400 counts, so 401 is enough, while a sale price of 0 falls back to 500. A starter pack isn't
// offered at any balance.
test.each<[balance: number, change: Partial<PackTemplate>, offered: boolean]>([
  [500, {}, false],
  [501, {}, true],
  [501, { starter: true }, false],
  [401, { sale: true, saleCost: 400 }, true],
  [401, { sale: true, saleCost: 0 }, false],
])('with %i coins and %j, another pack is offered: %s', async (balance, change, offered) => {
  // With no packs left to open, BUY ANOTHER is the only offer that can remain.
  const { store, template } = await startWith(0, change);
  store.dispatch(setUserFunds({ usd: 0, deruduvi: 0, craftingcoins: 0, silvercoins: balance }));
  const summary = { packTemplate: template, cards: [], stickers: [], craftPrize: null };
  await settle(() => viewPackSummary('nuvra.home.screens.home', summary));
  // The button is shown until the packs have loaded.
  await waitFor(() => expect(screen.queryByText('OPEN ANOTHER')).toBeNull());
  // BUY ANOTHER is also missing while requests are running, so the cases that expect no offer
  // could pass too early.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByText('BUY ANOTHER') !== null).toBe(offered);
});

/**
 * Must start on the screen of an owned pack, and ends on the summary.
 */
async function openOne() {
  await press('OPEN PACK');
  await press('SKIP ANIMATION');
  await press('SKIP TO SUMMARY');
  await screen.findByText('Pack Summary');
}

test('closing the summary leads back to the other packs of the same kind, or to the tabs after the last one', async () => {
  const { connection } = await startWith(2);
  await settle(viewOwnedPacks);
  await press('Last Call Pack');
  await screen.findByText('1/2');

  // Forget the requests made so far, so that only those caused by opening the pack are counted.
  connection.calls.length = 0;
  await openOne();
  await screen.findByRole('button', { name: 'OPEN ANOTHER' });
  // All lists of packs share the same requests: one for the packs, and one that finds no further page.
  const reads = connection.calls.filter((call) => call.startsWith('GET packs/user'));
  // The last character of each request is its page number.
  expect(reads.map((call) => call.slice(-1))).toEqual(['1', '2']);
  // One pack is left, so only the summary is dismissed and the list below shows 1/1.
  await press('CLOSE');
  await screen.findByText('1/1');

  // The same buttons are about to be pressed again, which their cooldown would otherwise prevent.
  skipCooldown();
  await openOne();
  await press('CLOSE');
  await waitFor(() => expect(screen.queryByText('My Packs')).toBeNull());
});

test('an opened pack isn’t offered again if the list of packs can’t be refetched', async () => {
  const { connection } = await startWith(1);
  await settle(viewOwnedPacks);
  await press('Last Call Pack');
  await screen.findByText('1/1');
  // The fault starts after the list has loaded, so the app still has a list from before the
  // opening, and it can't get a newer one.
  await connection.dev('fault', { path: 'packs/user', kind: 'drop' });
  await openOne();
  await screen.findByRole('button', { name: 'CLOSE' });
  expect(screen.queryByText('OPEN ANOTHER')).toBeNull();
});
