/*
 * Tests buying and making offers from the purchase sheet, with special attention to answers that
 * get lost. Each test lists an item for a rival in the service's book, opens the sheet directly or
 * through a list, and then compares toasts, balance and ownership. Faults come in different kinds:
 * "lose" lets the service act but hides its response, "drop" keeps the request from arriving, and
 * an error is a plain refusal. The tests change the book directly to imitate other people, or the
 * same user on another phone.
 */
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

/** The props with which a list opens the purchase sheet for a rival's card. */
const sheetProps = ({ marketId, price, minOffer, item, sellerId }: Listing) => ({
  marketId,
  price,
  minOffer: minOffer ?? undefined,
  item: 'cardTemplateId' in item ? { card: item } : {},
  seller: { id: sellerId, username: 'rival' },
});

/**
 * Opens the sheet for a rival's card and waits until the seller's name shows. The returned item is
 * the service's own record, so tests can watch its userId change. Without a minimum offer,
 * sheetProps passes undefined on in place of null.
 */
async function openSheet(minOffer: number | null = null) {
  const market = await openMarket();
  const listing = market.list(market.rivalId, PRICE, minOffer);
  const { marketId, item } = listing;
  const onPurchase = jest.fn();
  await settle(() => confirmMarketPurchase({ ...sheetProps(listing), onPurchase }));
  await screen.findByText(/^rival/);
  return { ...market, listing, marketId, item, onPurchase };
}

/**
 * Used for both faults and held answers, so that they apply to the same request.
 */
const DEAL = 'market/buy';

// The expected toast and isBought are separate columns because they can disagree. In the last row
// the service sells the item, but the app can't find that out, so the money is gone while the
// toast still says that there is no answer yet.
test.each<[what: string, fault: object | undefined, isBought: boolean, toast: RegExp]>([
  ['goes through', undefined, true, /^Item purchased: You have/],
  ['goes through, but its response is lost', { path: DEAL, kind: 'lose' }, true, /^Item purchased: You have/],
  ['never reaches the service', { path: DEAL, kind: 'drop' }, false, /^No answer yet/],
  ['is refused', { path: DEAL, error: 'Sold.' }, false, /^Item purchase failed: Sold\.$/],
  ['goes through, but all later responses are lost too', { path: '*', kind: 'lose' }, true, /^No answer yet/],
])('if a purchase %s, it is paid for at most once and reported once', async (_, fault, isBought, toast) => {
  const { connection, user, item, onPurchase, dollars, shownDollars, toasts, changes } = await openSheet();
  const before = dollars();
  // The fault starts only after the sheet has opened. Otherwise the row with path '*' would also
  // spoil the requests that open it.
  if (fault) await connection.dev('fault', fault);
  await press(/^Buy Now/);
  // Comparing the whole array also fails if a second toast appears, which covers the "reported
  // once" in the title.
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  await waitFor(() => expect(screen.queryByRole('button', { name: 'CANCEL' })).toBeNull());

  expect(dollars()).toBe(before - (isBought ? PRICE : 0));
  expect(item.userId === user.id).toBe(isBought);
  // The row's pattern is tried on the success text, so onPurchase is expected once in the first
  // two rows and never in the others. That includes the last row, where the item was bought but
  // the app couldn't confirm it.
  expect(onPurchase).toHaveBeenCalledTimes(toast.test('Item purchased: You have') ? 1 : 0);
  // One change is expected in every row, even when the response is lost: the app must find out
  // what happened without sending the purchase again.
  expect(changes()).toBe(1);
  if (!fault) await waitFor(() => expect(shownDollars()).toBe(dollars()));
});

test('while a purchase is running, the sheet says so and has no CANCEL button', async () => {
  const { toasts } = await openSheet();
  // The hold has to be in place before the press. The answer then waits until respond is called,
  // which keeps the sheet in its running state long enough to look at it.
  const respond = holdNextAnswer(DEAL);
  await press(/^Buy Now/);
  await screen.findByText('Confirming Purchase');
  expect(screen.queryByRole('button', { name: 'CANCEL' })).toBeNull();
  await settle(respond);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
});

// The item is no longer for sale, yet the user doesn't own it either. Taking "not for sale" as
// proof of a purchase would report a success that never happened, so the result has to remain
// open.
test('if the purchase is lost and the seller removes the item, the item doesn’t count as bought', async () => {
  const { book, connection, listing, toasts } = await openSheet();
  await connection.dev('fault', { path: DEAL, kind: 'drop' });
  book.remove(listing);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
});

test('an item that the user has just bought on another phone counts as bought, and is paid for once', async () => {
  const { book, marketId, user, dollars, toasts } = await openSheet();
  const before = dollars();
  // This purchase goes straight to the book, past the app, so the sheet still offers the item. The
  // balance was read before it, so a drop of exactly one PRICE shows that the press didn't pay
  // again.
  book.buy(user.id, marketId, PRICE);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(dollars()).toBe(before - PRICE);
});

test('if the price has changed, the sheet shows the new one, and that is what the user pays', async () => {
  const { list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, 20);
  const { item } = listing;
  // The sheet gets an outdated price of 8 for a listing of 20. The balance must fall by 20, the
  // price that the sheet shows after loading the listing.
  await settle(() => confirmMarketPurchase({ ...sheetProps(listing), price: 8 }));
  await screen.findByText('The price has changed.');
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(item.userId).not.toBe(rivalId);
  expect(dollars()).toBe(before - 20);
});

test('an item that is no longer for sale costs nothing, and disappears from the list below the sheet', async () => {
  const { book, list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, 0.5);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(listing.item)));
  await screen.findByRole('button', { name: /\$0\.50$/ });
  // The listing is removed after the list has loaded, so its button is still there to press. The
  // refusal must then also refresh the list, or the button would stay.
  book.remove(listing);
  await press(/\$0\.50$/);
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual(['Item purchase failed: This item is no longer for sale.']));
  await waitFor(() => expect(screen.queryByRole('button', { name: /\$0\.50$/ })).toBeNull());
  expect(dollars()).toBe(before);
});

test('after CANCEL, an item that is no longer for sale also disappears from the card’s page', async () => {
  const { book, connection, list, rivalId } = await openMarket();
  const listing = list(rivalId, 0.5);
  const templateId = templateIdOf(listing.item);
  const template = connection.world.catalogue.cardTemplates.find(({ id }) => id === templateId);
  await settle(() => viewGhost({ type: 'card', templateId, template: template as CardTemplate }));
  await screen.findByRole('button', { name: '$0.50' });
  book.remove(listing);
  await press('$0.50');
  // Waiting until the button is no longer busy gives the sheet time to load the listing and notice
  // that it is gone. No purchase is attempted here, so the page can only learn of the removal
  // through the sheet.
  await screen.findByRole('button', { name: /^Buy Now/, busy: false });
  await press('CANCEL');
  await waitFor(() => expect(screen.queryByRole('button', { name: '$0.50' })).toBeNull());
});

// ViewTemplateListings closes itself after a purchase. Here the answer is held back until a link
// has opened a pack's page, so closing whatever screen is on top would remove the wrong one.
test('the end of a purchase doesn’t close a screen that a link has opened in the meantime', async () => {
  const { connection, list, rivalId, store, toasts } = await openMarket();
  const listing = list(rivalId, 0.5);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(listing.item)));
  await press(/\$0\.50$/);
  const respond = holdNextAnswer(DEAL);
  await press(/^Buy Now/);
  const pack = connection.world.catalogue.packTemplates[0];
  const url = `nuvra://csgo/2022/market/pack/${pack?.id}`;
  await settle(() => handleDeeplink({ url }, store.dispatch, 1));
  await screen.findByRole('heading', { name: pack?.name });
  await settle(respond);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  // Lets remaining updates run, so a late close would have happened by now. getByRole then throws
  // if the pack's page is gone.
  await settle(() => undefined);
  screen.getByRole('heading', { name: pack?.name });
});

test('if only sellers can load a listing, the buyer pays the price from the list', async () => {
  const { connection, list, rivalId, dollars, toasts } = await openMarket();
  const before = dollars();
  const listing = list(rivalId, PRICE, 5);
  // Only the lookup of this one listing fails. The sheet has to fall back on the price and minimum
  // offer from its props, which is why the offer button must still appear, and the error stays
  // hidden from the buyer.
  await connection.dev('fault', { path: `market/listed/${listing.marketId}`, error: 'This is not yours.' });
  await settle(() => confirmMarketPurchase(sheetProps(listing)));
  await screen.findByRole('button', { name: /^Buy Now/, disabled: false });
  expect(screen.queryByText('This is not yours.')).toBeNull();
  screen.getByRole('button', { name: /MAKE AN OFFER/ });
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Item purchased/)]));
  expect(dollars()).toBe(before - PRICE);
});

test('pressing two listings at the same time opens a single sheet', async () => {
  const { list, rivalId } = await openMarket();
  const [one, other] = [list(rivalId, 3), list(rivalId, 4)];
  // Both calls are made inside one settle, so the second comes before the first sheet has had a
  // chance to render.
  await settle(() => {
    for (const listing of [one, other]) confirmMarketPurchase(sheetProps(listing));
  });
  await screen.findByText(/^rival/);
  expect(screen.getAllByText('Purchase Item')).toHaveLength(1);
});

test.each([
  ['', undefined],
  [', and the response is lost', { path: 'market/counter-offers', kind: 'lose', times: 1 }],
])('the seller gets the offer as typed, even if the user went back in between%s', async (_, fault) => {
  const { book, connection, user, marketId, toasts } = await openSheet(5);
  await press(/MAKE AN OFFER/);
  const field = () => screen.getByLabelText('Your offer in dollars');
  // A comma counts as a decimal separator. The word typed next is rejected, so the field keeps
  // "7,5", and it must still do so after going back and reopening the offer. The service finally
  // stores the number 7.5.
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

// The second offer is tried once with another amount and once with the same one. Either way the
// first offer of 7.50 stands, so the toast must name that amount and not the newly typed one.
test.each(['9', '7,5'])(
  'if an offer arrived but its response was lost, offering %s afterwards reports that first offer and sends no other',
  async (next) => {
    const { book, connection, listing, toasts } = await openSheet(5);
    const offer = async (typed: string) => {
      skipCooldown();
      await press(/MAKE AN OFFER/);
      await settle(() => fireEvent.changeText(screen.getByLabelText('Your offer in dollars'), typed));
      await press('MAKE OFFER');
    };
    // Each fault works once. The first lets the offer arrive but loses its response, and the
    // second stops another request to the same path, so the app is left not knowing whether the
    // offer exists.
    for (const kind of ['lose', 'drop'])
      await connection.dev('fault', { path: 'market/counter-offers', kind, times: 1 });
    await offer('7,5');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
    await settle(() => confirmMarketPurchase(sheetProps(listing)));
    await offer(next);
    await waitFor(() => expect(toasts()[1]).toBe('Counter offer sent: Your earlier offer stands: $7.50'));
    expect(book.offers().filter((one) => one.listing === listing)).toHaveLength(1);
  },
);

test('an offer of "1,000" can’t be sent, neither as 1.00 nor as an empty one', async () => {
  await openSheet(5);
  await press(/MAKE AN OFFER/);
  const field = screen.getByLabelText('Your offer in dollars');
  // The text is entered in two steps because "1,00" is a valid amount on the way to "1,000". A
  // field that merely ignored the last character would keep 1.00 and leave the button enabled.
  for (const typed of ['1,00', '1,000']) await settle(() => fireEvent.changeText(field, typed));
  expect(screen.getByRole('button', { name: 'MAKE OFFER' })).toBeDisabled();
});

test('an empty offer is sent too, because the service decides whether offers are valid', async () => {
  const { toasts, changes } = await openSheet(5);
  await press(/MAKE AN OFFER/);
  await press('MAKE OFFER');
  await waitFor(() => expect(toasts()).toEqual(['Offer failed: Please enter an amount.']));
  // The one change shows that the empty offer really was sent and that the message is the
  // service's answer, not a check in the app.
  expect(changes()).toBe(1);
});

// Bought through the list and not by opening the sheet directly, because it is the list's
// onPurchase that closes the screen.
test('buying an item closes the list of listings', async () => {
  const { connection, list, rivalId, user } = await openMarket();
  const { item } = list(rivalId, 0.5, 0.4);
  await settle(() => viewMarketListingsForTemplate('card', templateIdOf(item)));
  await screen.findByText('Available Items');
  await press(/\$0\.50$/);
  await press(/^Buy Now/);
  await waitFor(() => expect(screen.queryByText('Available Items')).toBeNull());
  expect(connection.world.items.cards.find(item.id)?.userId).toBe(user.id);
});

// The second row uses a sticker from a category other than the one the app is showing. Its
// template isn't found then, but the listings must still be shown and the item can still be
// bought.
test.each([
  ['', 1],
  [', even from another category', 2],
])('a link to a sticker opens its listings%s, or says that there are none', async (_, categoryId) => {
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
  // Copied into an array first, because removing listings changes the shelf that is being read.
  // With no copy left for sale there is no template either, so the screen says that nothing is on
  // the market.
  const listed = [...(book.shelf('sticker').get(sticker.stickerTemplateId) ?? [])];
  for (const listing of listed) book.remove(listing);
  await settle(() => viewMarketListingsForTemplate('sticker', sticker.stickerTemplateId));
  await screen.findByText(/nothing on the market/);
  await press('Close');

  book.list(rivalId, 'sticker', sticker.id, 3, null);
  skipCooldown();
  await settle(() => viewMarketListingsForTemplate('sticker', sticker.stickerTemplateId));
  await screen.findByRole('button', { name: /\$3\.00/ });
  // Comparing with a boolean checks both rows at once: the game's name must appear for category 1
  // and must be absent for category 2, where only the listings are shown.
  expect(screen.queryAllByText('CS:GO').length > 0).toBe(categoryId === 1);
  await press(/\$3\.00/);
  await screen.findByText('Purchase Item');
  // Only the first word of the title is looked for, and the same rule applies in the sheet: it
  // appears for category 1 only.
  const [name = ''] = templateOf(sticker.stickerTemplateId).title.split(' ');
  expect(screen.queryAllByText(name).length > 0).toBe(categoryId === 1);
  await press(/^Buy Now/);
  await waitFor(() => expect(sticker.userId).not.toBe(rivalId));
});
