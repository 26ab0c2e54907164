import { type Listing, templateIdOf } from '@service/domains/market/book';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { handleDeeplink } from '@/core/links/router';
import type { CardTemplate } from '@/data/records';
import { viewGhost } from '@/routes/collection';
import { confirmMarketPurchase, viewMarketListingsForTemplate } from '@/routes/market';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { press, settle } from '@/testing/openApp';
import { openMarket } from '@/testing/openMarket';
import { skipCooldown } from '@/testing/skipCooldown';

const PRICE = 12.5;

/** What a list tells the question of a rival's card. */
const asked = ({ marketId, price, minOffer, item, sellerId }: Listing) => ({
  marketId,
  price,
  minOffer: minOffer ?? undefined,
  item: 'cardTemplateId' in item ? { card: item } : {},
  seller: { id: sellerId, username: 'rival' },
});

async function openSheet(minOffer: number | null = null) {
  const market = await openMarket();
  const listing = market.list(market.rivalId, PRICE, minOffer);
  const { marketId, item } = listing;
  const onPurchase = jest.fn();
  await settle(() => confirmMarketPurchase({ ...asked(listing), onPurchase }));
  await screen.findByText(/^rival/);
  return { ...market, listing, marketId, item, onPurchase };
}

const DEAL = 'market/buy';

test.each<[what: string, fault: object | undefined, isBought: boolean, toast: RegExp]>([
  ['made', undefined, true, /^Item purchased: You have/],
  ['made, but its answer is lost', { path: DEAL, kind: 'lose' }, true, /^Item purchased: You have/],
  ['lost on the way', { path: DEAL, kind: 'drop' }, false, /^No answer yet/],
  ['refused', { path: DEAL, error: 'Sold.' }, false, /^Item purchase failed: Sold\.$/],
  ['lost with all that could tell of it', { path: '*', kind: 'lose' }, true, /^No answer yet/],
])('a purchase is %s: paid once or not at all, and told once', async (_, fault, isBought, toast) => {
  const { connection, user, item, onPurchase, dollars, shownDollars, toasts, changes } = await openSheet();
  const before = dollars();
  if (fault) await connection.dev('fault', fault);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'CANCEL' })).toBeNull());

  expect(dollars()).toBe(before - (isBought ? PRICE : 0));
  expect(item.userId === user.id).toBe(isBought);
  expect(onPurchase).toHaveBeenCalledTimes(toast.test('Item purchased: You have') ? 1 : 0);
  expect(changes()).toBe(1);
  if (!fault) await waitFor(() => expect(shownDollars()).toBe(dollars()));
});

test('a purchase on its way says so, and can’t be left by CANCEL', async () => {
  const { toasts } = await openSheet();
  const answer = holdNextAnswer(DEAL);
  await press(/^Buy Now/);
  await screen.findByText('Confirming Purchase');
  expect(screen.queryByRole('button', { name: 'CANCEL' })).toBeNull();
  await settle(answer);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
});

test('an item that its seller takes back while the order is lost is not taken for bought', async () => {
  const { book, connection, listing, toasts } = await openSheet();
  await connection.dev('fault', { path: DEAL, kind: 'drop' });
  book.remove(listing);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
});

test('what another phone of the user’s has bought a moment before is told as bought, and paid once', async () => {
  const { book, marketId, user, dollars, toasts } = await openSheet();
  const before = dollars();
  book.buy(user.id, marketId, PRICE);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(dollars()).toBe(before - PRICE);
});

test('a price that has changed meanwhile is shown, and what is shown is what is paid', async () => {
  const { list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, 20);
  const { item } = listing;
  await settle(() => confirmMarketPurchase({ ...asked(listing), price: 8 }));
  await screen.findByText('The price has changed.');
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(item.userId).not.toBe(rivalId);
  expect(dollars()).toBe(before - 20);
});

test('what somebody else has bought costs nothing, and leaves the list beneath', async () => {
  const { book, list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, 0.5);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(listing.item)));
  await screen.findByRole('button', { name: /\$0\.50$/ });
  book.remove(listing);
  await press(/\$0\.50$/);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual(['Item purchase failed: This item is no longer for sale.']));
  await waitFor(() => expect(screen.queryByRole('button', { name: /\$0\.50$/ })).toBeNull());
  expect(dollars()).toBe(before);
});

test('whoever doesn’t buy what is gone finds it gone from the card’s own page as well', async () => {
  const { book, connection, list, rivalId } = await openMarket();
  const listing = list(rivalId, 0.5);
  const templateId = templateIdOf(listing.item);
  const template = connection.world.catalogue.cardTemplates.find(({ id }) => id === templateId);
  await settle(() => viewGhost({ type: 'card', templateId, template: template as CardTemplate }));
  await screen.findByRole('button', { name: '$0.50' });
  book.remove(listing);
  await press('$0.50');
  await screen.findByRole('button', { name: /^Buy Now/, busy: false });
  await press('CANCEL');
  await waitFor(() => expect(screen.queryByRole('button', { name: '$0.50' })).toBeNull());
});

test('a link that arrives during a purchase keeps what it has opened', async () => {
  const { connection, list, rivalId, store, toasts } = await openMarket();
  const listing = list(rivalId, 0.5);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(listing.item)));
  await press(/\$0\.50$/);
  const answer = holdNextAnswer(DEAL);
  await press(/^Buy Now/);
  const pack = connection.world.catalogue.packTemplates[0];
  const url = `nuvra://csgo/2022/market/pack/${pack?.id}`;
  await settle(() => handleDeeplink({ url }, store.dispatch, 1));
  await screen.findByRole('heading', { name: pack?.name });
  await settle(answer);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  await settle(() => undefined);
  screen.getByRole('heading', { name: pack?.name });
});

test('where only sellers can read a listing, a buyer pays the price that was seen', async () => {
  const { connection, list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, PRICE, 5);
  await connection.dev('fault', { path: `market/listed/${listing.marketId}`, error: 'This is not yours.' });
  await settle(() => confirmMarketPurchase(asked(listing)));
  await screen.findByRole('button', { name: /^Buy Now/, disabled: false });
  expect(screen.queryByText('This is not yours.')).toBeNull();
  screen.getByRole('button', { name: /MAKE AN OFFER/ });
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(dollars()).toBe(before - PRICE);
});

test('two listings pressed at once ask one question', async () => {
  const { list, rivalId } = await openMarket();
  const [one, other] = [list(rivalId, 3), list(rivalId, 4)];
  await settle(() => {
    for (const listing of [one, other]) confirmMarketPurchase(asked(listing));
  });
  await screen.findByText(/^rival/);
  expect(screen.getAllByText('Purchase Item')).toHaveLength(1);
});

test.each([
  ['', undefined],
  [', though the answer is lost', { path: 'market/counter-offers', kind: 'lose', times: 1 }],
])('a seller gets the offer that was typed, even after a second thought%s', async (_, fault) => {
  const { book, connection, user, marketId, toasts } = await openSheet(5);
  await press(/MAKE AN OFFER/);
  const field = () => screen.getByLabelText('Your offer in dollars');
  await settle(() => fireEvent.changeText(field(), '7,5'));
  await settle(() => fireEvent.changeText(field(), 'seven'));
  await press('NO THANKS');
  skipCooldown();
  await press(/MAKE AN OFFER/);
  expect(field().props.value).toBe('7,5');

  if (fault) await connection.dev('fault', fault);
  await press('MAKE OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Counter offer sent/)]));
  const [offer] = book
    .offers()
    .filter(({ buyerId, listing }) => buyerId === user.id && listing.marketId === marketId);
  expect(offer?.counterPrice).toBe(7.5);
});

test.each(['9', '7,5'])(
  'a lost offer that had arrived is told with its own price, and no second one lies beside it: %s',
  async (next) => {
    const { book, connection, listing, toasts } = await openSheet(5);
    const offer = async (typed: string) => {
      skipCooldown();
      await press(/MAKE AN OFFER/);
      await settle(() => fireEvent.changeText(screen.getByLabelText('Your offer in dollars'), typed));
      await press('MAKE OFFER');
    };
    for (const kind of ['lose', 'drop'])
      await connection.dev('fault', { path: 'market/counter-offers', kind, times: 1 });
    await offer('7,5');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
    await settle(() => confirmMarketPurchase(asked(listing)));
    await offer(next);
    await waitFor(() => expect(toasts()[1]).toBe('Counter offer sent: Your earlier offer stands: $7.50'));
    expect(book.offers().filter((one) => one.listing === listing)).toHaveLength(1);
  },
);

test('an offer of "1,000" can’t be sent, neither as 1.00 nor as none', async () => {
  await openSheet(5);
  await press(/MAKE AN OFFER/);
  const field = screen.getByLabelText('Your offer in dollars');
  for (const typed of ['1,00', '1,000']) await settle(() => fireEvent.changeText(field, typed));
  expect(screen.getByRole('button', { name: 'MAKE OFFER' })).toBeDisabled();
});

test('the service judges offers, also none at all', async () => {
  const { toasts, changes } = await openSheet(5);
  await press(/MAKE AN OFFER/);
  await press('MAKE OFFER');
  await waitFor(() => expect(toasts()).toEqual(['Offer failed: Please enter an amount.']));
  expect(changes()).toBe(1);
});

test('listings say whom one buys from and what can be done, and a purchase closes them', async () => {
  const { connection, list, rivalId, user } = await openMarket();
  const { item } = list(rivalId, 0.5, 0.4);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(item)));
  await screen.findByText('Available Items');
  await press(/\$0\.50$/);
  await press(/^Buy Now/);
  await waitFor(() => expect(screen.queryByText('Available Items')).toBeNull());
  expect(connection.world.items.cards.find(item.id)?.userId).toBe(user.id);
});

test.each([
  ['finds it among those for sale', 1],
  ['sells it, though another category is shown', 2],
])('a sticker’s page that a link has opened %s; without any it says so', async (_, categoryId) => {
  const { book, connection, rivalId } = await openMarket();
  const { catalogue, items } = connection.world;
  const templateOf = (id: number) => catalogue.stickerTemplate(id);
  const sticker = items.stickers
    .of(rivalId)
    .find(
      ({ status, stickerTemplateId: id }) =>
        status === 'available' && templateOf(id).categoryId === categoryId,
    );
  if (!sticker) throw new Error('No sticker');
  const listed = [...(book.shelf('sticker').get(sticker.stickerTemplateId) ?? [])];
  for (const listing of listed) book.remove(listing);
  await settle(() => viewMarketListingsForTemplate('sticker', sticker.stickerTemplateId));
  await screen.findByText(/nothing on the market/);
  await press('Close');

  book.list(rivalId, 'sticker', sticker.id, 3, null);
  skipCooldown();
  await settle(() => viewMarketListingsForTemplate('sticker', sticker.stickerTemplateId));
  await screen.findByRole('button', { name: /\$3\.00/ });
  expect(screen.queryAllByText('CS:GO').length > 0).toBe(categoryId === 1);
  await press(/\$3\.00/);
  await screen.findByText('Purchase Item');
  const [name = ''] = templateOf(sticker.stickerTemplateId).title.split(' ');
  expect(screen.queryAllByText(name).length > 0).toBe(categoryId === 1);
  await press(/^Buy Now/);
  await waitFor(() => expect(sticker.userId).not.toBe(rivalId));
});
