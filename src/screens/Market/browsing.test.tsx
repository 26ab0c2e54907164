/*
 * Runs the market's browsing screens against a test service and checks both the requests sent and
 * what appears. openMarketHome opens the hub, waits until priced items are there, and returns
 * helpers that change a filter and read the query of the latest template request. The later tests
 * open a single template's listings directly. Failures are switched on by path and stay until they
 * are cleared, so a retry can be tested with the same screen.
 */
import { templateIdOf } from '@service/domains/market/book';
import { screen, waitFor } from '@testing-library/react-native';
import { setCategory } from '@/core/app/operations';
import { openMarket as openHub, viewMarketListingsForTemplate } from '@/routes/market';
import { press, settle, shownScreen } from '@/testing/openApp';
import { openMarket } from '@/testing/openMarket';
import { skipCooldown } from '@/testing/skipCooldown';

/**
 * Matches the part of a button's name that gives its lowest price. Finding such a button shows
 * that items have loaded.
 */
const FROM = /, FROM \$/;

async function openMarketHome() {
  const market = await openMarket();
  await settle(() => openHub(shownScreen().key));
  await screen.findAllByRole('button', { name: FROM });
  // Reads the filters from the newest matching request. Before there is one, the empty string
  // leads to an empty object, so an expectation inside waitFor fails and is tried again. All
  // values are strings, hence '1' and 'true' in the expectations.
  const lastFilters = () => {
    const call = market.connection.calls.findLast((one) => one.startsWith('GET market/templates')) ?? '';
    return Object.fromEntries(new URLSearchParams(call.split('?')[1]));
  };
  // Filters are pressed in quick succession here, so the cooldown is skipped before each press.
  const change = async (filter: string) => {
    skipCooldown();
    await press(filter);
  };
  return { ...market, lastFilters, change };
}

test('every filter changes which listings are loaded, cheapest first by default', async () => {
  const { lastFilters, change } = await openMarketHome();
  expect(lastFilters()).toMatchObject({ type: 'card', categoryId: '1', season: '2021', price: 'asc' });
  // The type button is labelled with the current type, and a press moves on to the next: CARDS,
  // STICKERS, PACKS and back to CARDS.
  await change('CARDS');
  await waitFor(() => expect(lastFilters().type).toBe('sticker'));
  await change('STICKERS');
  await change('PACKS');
  await screen.findByText('CARDS');
  await change('NEED ONLY');
  await waitFor(() => expect(lastFilters()).toMatchObject({ type: 'card', need: 'true' }));
  await change('PRICE ▲');
  await waitFor(() => expect(lastFilters()).toMatchObject({ price: 'desc', need: 'true' }));
  await change('Season 2021');
  await press('Zaruvavi Vaveziv');
  await waitFor(() => expect(lastFilters().season).toBe('Zaruvavi Vaveziv'));
});

test('if the user needs nothing on the market, it suggests turning NEED off', async () => {
  const { connection, book, user, change } = await openMarketHome();
  // The keys of the shelf are template ids. Giving the user a card of each template on sale leaves
  // nothing that is still needed.
  for (const id of book.shelf('card').keys()) connection.world.items.mintCard(id, user.id, 'craft');
  await change('NEED ONLY');
  await screen.findByText('Turn off NEED to see all items.');
  await change('NEED ONLY');
  await screen.findAllByRole('button', { name: FROM });
});

test('a link to another category shows the market of that category', async () => {
  const { store, lastFilters, change } = await openMarketHome();
  // Switching to stickers first shows that the chosen type survives the change of category, while
  // the category and season are replaced.
  await change('CARDS');
  await settle(() => store.dispatch(setCategory(2, '2022')));
  await waitFor(() =>
    expect(lastFilters()).toMatchObject({ type: 'sticker', categoryId: '2', season: '2022' }),
  );
});

test('if the market can’t be loaded, it shows an error and not an empty list', async () => {
  const { connection, change } = await openMarketHome();
  await connection.dev('fault', { path: 'market/templates', kind: 'drop' });
  await change('CARDS');
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findAllByRole('button', { name: FROM });
});

test('if the listings of an item can’t be loaded, the user can try again', async () => {
  const { connection, list, user } = await openMarket();
  const { item } = list(user.id, 123);
  // Both requests have to fail. The template alone would already count as content in
  // ViewTemplateListings, and the page would not depend on the listings.
  for (const path of ['card-template/*', 'market/buy']) await connection.dev('fault', { path });
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(item)));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('$123.00');
  await screen.findByText('Available Items');
  await press('Close');
  expect(screen.queryByText('Available Items')).toBeNull();
});

test('the type of a relic is shown in words', async () => {
  const { connection } = await openMarket();
  const relic = connection.world.catalogue.cardTemplates.find(({ cardType }) => cardType === 'relic');
  // Nothing is listed for this test, because the words come from the template's facts and not from
  // a listing.
  await settle(() => viewMarketListingsForTemplate('card', relic?.id ?? 0));
  await screen.findByText('Relics (non-game used, unredeemed relics)');
});
