/*
 * Runs the acquire page in the whole app against a simulated service, from opening it to buying,
 * being refused, and failing or late responses. Each test picks a card the user lacks by how many
 * copies are on the market. The purchase dialog is replaced by a mock, so the tests call the
 * callbacks it was given to play out a purchase or refusal.
 */
import { marketBook } from '@service/domains/market/book';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { StickerFace } from '@/components/cards/StickerFace';
import type { CardTemplate } from '@/data/records';
import { backNavigation } from '@/navigation/backNavigation';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { viewGhost } from '@/routes/collection';
import { confirmMarketPurchase } from '@/routes/market';
import { openApp, press, settle } from '@/testing/openApp';

// The other routes stay real; just the confirmation is caught, with its arguments.
jest.mock('@/routes/market', () => ({
  ...jest.requireActual('@/routes/market'),
  confirmMarketPurchase: jest.fn(),
}));

async function start() {
  const { connection, user } = await openApp(() => undefined);
  const { items, catalogue } = connection.world;
  // Ghost pages are for items without a copy, so cards that the user already has are ruled out.
  const missing = catalogue.cardTemplates.filter(
    ({ id, categoryId }) => categoryId === 1 && items.cards.copies(user.id, id).length === 0,
  );
  // A copy counts as listed if it has a market id.
  const listings = (id: number) =>
    items.cards.all().filter(({ cardTemplateId, marketId }) => cardTemplateId === id && marketId);
  // Throws if no card fits, so that a change in the world's data shows up as such and not as a
  // puzzling failure later on.
  const find = (isFit: (listed: number, template: CardTemplate) => boolean) => {
    const template = missing.find((one) => isFit(listings(one.id).length, one));
    if (!template) throw new Error('No such template');
    return template;
  };
  return { connection, find };
}

const open = (template: CardTemplate, onSuccess?: () => void) =>
  settle(() => viewGhost({ type: 'card', templateId: template.id, template, onSuccess }));

test('a missing card’s page shows packs and listings, and closes after a purchase', async () => {
  const { find } = await start();
  // With more than five listings, there are enough rows for a lowest price and a next one.
  const wanted = find((listed) => listed > 5);
  const onSuccess = jest.fn();
  await open(wanted, onSuccess);
  await screen.findByRole('button', { name: 'From $12.00' });
  await screen.findByRole('button', { name: /^Season 2022 Pack/ });

  await press('$12.00');
  const [purchase] = jest.mocked(confirmMarketPurchase).mock.lastCall ?? [];
  expect(purchase).toMatchObject({ price: '12', minOffer: 10 });
  // Pressing a price merely asks for confirmation. Success is reported, and the page closed, after
  // the purchase callback has run.
  expect(onSuccess).not.toHaveBeenCalled();
  await act(async () => purchase?.onPurchase?.());
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
});

test('a pack that may contain the card opens its page; closing that page closes both', async () => {
  const { find } = await start();
  await open(find((listed) => listed > 5));
  await press(/^Season 2022 Pack/);
  await screen.findByRole('heading', { name: 'Season 2022 Pack' });
  await screen.findByText('Content Distribution');
  // The pack's page lies on top of the card's, yet one press must bring the number of steps back
  // to zero.
  await press('Close');
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
});

test('a listing that is no longer available disappears from the list', async () => {
  const { connection, find } = await start();
  await open(find((listed) => listed > 5));
  await press('$12.00');
  const [purchase] = jest.mocked(confirmMarketPurchase).mock.lastCall ?? [];
  const book = marketBook(connection.world);
  // Takes the listing out of the service's book without telling the app, which learns of it
  // through the refusal.
  book.remove(book.get(purchase?.marketId ?? 0));
  await settle(() => purchase?.onRefused?.());
  await waitFor(() => expect(screen.queryByText('$12.00')).toBeNull());
  // The next price proves that the list was loaded again, and not just emptied.
  await screen.findByText('$13.50');
});

test('a missing sticker is shown large, with its own packs and listings', async () => {
  const { connection } = await start();
  const [template] = connection.world.catalogue.stickerTemplates;
  if (!template) throw new Error('No sticker');
  // Some stickers have no season.
  const timeless = Object.assign({ ...template }, { properties: {} });
  await settle(() => viewGhost({ type: 'sticker', templateId: template.id, template: timeless }));
  await screen.findByRole('button', { name: 'In packs' });
  const { width } = Dimensions.get('window');
  // Stickers are drawn at two thirds of the window's width.
  expect(screen.UNSAFE_getByType(StickerFace).props.width).toBe(width / 1.5);
  expect(connection.calls).toContain(`GET packs/contains?stickerTemplateIds=${template.id}`);
  expect(connection.calls).toContain(`GET market/buy?templateId=${template.id}&type=sticker`);
});

test('a page shows no data of the previous one, even if a response for that arrives late', async () => {
  const { connection, find } = await start();
  // Delays the first market response by half a second, long enough to close its page and open
  // another.
  await connection.dev('fault', { path: 'market/buy', kind: 'slow', seconds: 0.5, times: 1 });
  await open(find((listed) => listed > 5));
  await press('Close');
  // This card has no listings, so any row that appears must come from the earlier page's response.
  const other = find((listed, { cardType }) => listed === 0 && cardType === 'player');
  await open(other);
  await screen.findByText('No market listings available.');
  // Waits 700 ms, beyond the delay of 500 ms, so that the late response has had time to arrive
  // before the checks.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 700)));
  expect(screen.getByText('No market listings available.')).toBeTruthy();
  expect(screen.getByRole('heading', { name: other.title })).toBeTruthy();
});

test.each([
  ['can be retried', () => fireEvent.press(screen.getAllByText('TRY AGAIN')[0] ?? screen.root)],
  ['load again once the service is back', notifyServiceRecovered],
])('packs and listings that failed to load show an error, and %s', async (_, retry) => {
  const { connection, find } = await start();
  // Each fault applies once, which lets the retry succeed.
  await connection.dev('fault', { path: 'market/buy', kind: 'drop', times: 1 });
  await connection.dev('fault', { path: 'packs/contains', times: 1 });
  await open(find((listed) => listed > 5));
  // Two errors are expected because packs and listings load, and fail, separately.
  await waitFor(() => expect(screen.getAllByText('We couldn’t load this.')).toHaveLength(2));
  // The pattern matches both the note in the options and the text of the empty table: a failure
  // must not be presented as an empty result.
  expect(screen.queryByText(/available/)).toBeNull();
  // The first case presses just one of the two buttons, yet both packs and listings must come
  // back.
  await settle(retry);
  await screen.findByRole('button', { name: 'From $12.00' });
  await screen.findByRole('button', { name: 'In packs' });
});
