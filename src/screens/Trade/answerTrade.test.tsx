import type { ServiceOptions } from '@service/createService';
import { tradeBook } from '@service/domains/trades/book';
import type { Card } from '@service/records';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { MAIN_TABS } from '@/core/roots/tabs';
import { userItemsChanged } from '@/data/queryHooks';
import { screen as layout, selectTab } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openTradeDetails } from '@/routes/trade';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/** Opens the Trading tab. There are open offers and transfer requests from the rival, and from the user. */
async function start(options?: ServiceOptions) {
  const started = await openApp(() => selectTab(MAIN_TABS, 'TradingTab'), options);
  const { connection, store, user } = started;
  const book = tradeBook(connection.world);
  const find = (isOwn: boolean, transfer: boolean) => {
    const trade = book
      .of(user.id, 'open')
      .findLast((one) => (one.offeredBy === user.id) === isOwn && one.transfer === transfer);
    if (!trade) throw new Error('No such trade');
    return trade;
  };
  const toasts = () => store.getState().notifications.map(({ title, subtitle }) => subtitle ?? title);
  return { ...started, book, find, toasts };
}

const isClosed = () => waitFor(() => expect(shownScreen().name).toBe('nuvra.trade.screens.home'));

test('the Trading tab shows offers and transfer requests, and loads new ones after an alert', async () => {
  const { connection, store } = await start();
  await screen.findByText('TRANSFER REQUESTS');
  expect(await screen.findAllByText('has sent an offer')).toHaveLength(2);
  await screen.findByText('has requested a digital twin');
  // One offer has two stickers: the first is shown, and the other one counted.
  screen.getByText('+1');
  await connection.dev('rival-offers-trade', { user: 'collector' });
  const alert = { type: 'alert', payload: [{ alertType: 'trade-received' }] };
  await settle(() => store.dispatch(handleSocketEvent(alert)));
  await waitFor(() => expect(screen.getAllByText('has sent an offer')).toHaveLength(3));
  await press('MARKET');
  expect(shownScreen().name).toBe('nuvra.screens.market.home');
});

test('an offer is accepted only once if the response is lost', async () => {
  const { connection, user, find, toasts } = await start();
  const trade = find(false, false);
  const [given] = trade.sides.flatMap(({ userId, items }) => (userId === user.id ? items : []));
  await settle(() => openTradeDetails(trade.id));
  await connection.dev('fault', { path: 'trade/accept-offer', kind: 'lose', times: 1 });
  await press('ACCEPT OFFER');
  await press('ACCEPT TRADE');
  await isClosed();
  expect(toasts()).toEqual(['You have accepted the trade']);
  expect([trade.status, given?.userId === user.id]).toEqual(['accepted', false]);
});

test('the user can try again after the service was down, and sees why it refuses an answer', async () => {
  const { connection, book, find, toasts } = await start();
  const trade = find(false, false);
  await settle(() => openTradeDetails(trade.id));
  await connection.dev('fault', { path: 'trade/accept-offer', status: 503, error: 'Closed.', times: 1 });
  await press('ACCEPT OFFER');
  await press('ACCEPT TRADE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/Closed/)]));

  book.decline(trade.offeredBy, trade.id, '');
  skipCooldown();
  await press('ACCEPT OFFER');
  await press('ACCEPT TRADE');
  await waitFor(() => expect(toasts().at(-1)).toBe('This trade is no longer open.'));
  expect(shownScreen().name).toBe('nuvra.trade.screens.ViewTrade');
  // The score changes are hidden, because the trade can't be accepted anymore.
  await screen.findByText('This trade has ended.');
  expect(screen.queryByText('YOUR SCORE CHANGE')).toBeNull();
});

test('profanity in the message to a declined offer is masked', async () => {
  const { connection, find, toasts } = await start();
  const trade = find(false, false);
  await settle(() => openTradeDetails(trade.id));
  await press('DECLINE');
  fireEvent.changeText(await screen.findByLabelText('Add a message (optional)'), 'bullshit offer');
  await press('DECLINE TRADE');
  await isClosed();
  expect(toasts()).toEqual(['You have declined the trade.']);
  expect(connection.world.alerts.of(trade.offeredBy)[0]?.message).toBe('******** offer');
});

test('profanity is masked when the next word is typed, and in the last word when the message is sent', async () => {
  const { connection, find } = await start();
  const trade = find(false, false);
  await settle(() => openTradeDetails(trade.id));
  await press('DECLINE');
  const field = await screen.findByLabelText('Add a message (optional)');
  const type = (text: string) => {
    for (const letter of text) fireEvent.changeText(field, `${field.props.value}${letter}`);
    return field.props.value;
  };
  expect(type('I assume so, butterfly')).toBe('I assume so, butterfly');
  expect(type(', you ass')).toBe('I assume so, butterfly, you ass');
  expect(type('! Ass')).toBe('I assume so, butterfly, you ***! Ass');
  await press('DECLINE TRADE');
  await isClosed();
  expect(connection.world.alerts.of(trade.offeredBy)[0]?.message).toBe(
    'I assume so, butterfly, you ***! ***',
  );
});

test('pressing a card in an offer opens its details', async () => {
  const { connection, user, find } = await start();
  const trade = find(true, false);
  const [item] = trade.sides.flatMap(({ userId, items }) => (userId === user.id ? [] : items));
  const card = connection.world.items.card(item?.id ?? 0);
  await settle(() => openTradeDetails(trade.id));
  await press(new RegExp(`, ${card.mintBatch}${card.mintNumber}$`));
  await screen.findByText(card.uuid);
  await press('Close');
  await screen.findByText('WITHDRAW OFFER');
});

test.each([
  ['an offer', false, 'ACCEPT OFFER'],
  ['a transfer request', true, 'REQUEST BY'],
])('the cards of %s are shown even if the service sends no template ids', async (_, transfer, text) => {
  const { connection, find } = await start({ lean: { without: ['TradeCard.cardTemplateId'] } });
  const { items } = connection.world;
  const shown = (card: Card) => ({ ...card, cardTemplate: items.template(card.cardTemplateId) });
  jest.spyOn(items, 'shown').mockImplementation(shown);
  const trade = find(false, transfer);
  await settle(() => openTradeDetails(trade.id));
  await screen.findByText(text);
  const [card] = trade.sides.flatMap((side) => side.items);
  if (!card || !('mintNumber' in card)) throw new Error('No card');
  await screen.findByRole(transfer ? 'img' : 'button', {
    name: new RegExp(`, ${card.mintBatch}${card.mintNumber}$`),
  });
});

test('if a trade doesn’t include a sticker’s title, it is loaded from its owner’s copies', async () => {
  const without = ['TradeStickerTemplate.images', 'StickerTemplate.images'];
  const { connection, book, user } = await start({ lean: { without } });
  const offered = book.of(user.id, 'open').flatMap(({ sides }) => sides.flatMap(({ items }) => items));
  const { catalogue } = connection.world;
  const titles = offered.flatMap((item) =>
    'stickerTemplateId' in item ? catalogue.stickerTemplate(item.stickerTemplateId).title : [],
  );
  // The title is shown in place of the missing image.
  await screen.findByText(new RegExp(titles.join('|')));
});

test('a trade shows which pack the user would give, and how its stickers change the scores', async () => {
  const { book, user } = await start();
  const trade = book
    .of(user.id, 'open')
    .find(({ sides }) => sides.some(({ items }) => items.some((item) => 'packTemplateId' in item)));
  await settle(() => openTradeDetails(trade?.id ?? 0));
  await screen.findByRole('img', { name: /Pack/ });
  // The other side has two stickers. Each shows its score change, but the sums leave them out.
  screen.getByText('2');
  expect(await screen.findAllByText('YOUR SCORE CHANGE')).toHaveLength(2);
  screen.getByText('Cards only');
});

test('the user can withdraw their own offer', async () => {
  const { find } = await start();
  const trade = find(true, false);
  await settle(() => openTradeDetails(trade.id));
  await press('WITHDRAW OFFER');
  await press('WITHDRAW TRADE');
  await isClosed();
  expect(trade.status).toBe('cancelled');
});

test.each([
  ['accepted', 'It’s already been accepted.'],
  ['declined', 'This trade is no longer open.'],
])('the user is told if an offer was %s before they withdraw it', async (answer, toast) => {
  const { book, find, toasts } = await start();
  const trade = find(true, false);
  await settle(() => openTradeDetails(trade.id));
  await screen.findByText('WITHDRAW OFFER');
  const partnerId = trade.sides[1].userId;
  if (answer === 'accepted') book.accept(partnerId, trade.id);
  else book.decline(partnerId, trade.id, '');
  await press('WITHDRAW OFFER');
  await press('WITHDRAW TRADE');
  await waitFor(() => expect(toasts()).toEqual([toast]));
  expect(shownScreen().name).toBe('nuvra.trade.screens.ViewTrade');
});

test('if the response to an answer was lost, the app reports that answer instead of sending another one', async () => {
  const { connection, find, toasts } = await start();
  const trade = find(false, false);
  await settle(() => openTradeDetails(trade.id));
  await screen.findByText('ACCEPT OFFER');
  await connection.dev('fault', { path: 'trade/accept-offer', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: `trade/${trade.id}`, kind: 'drop' });
  await press('ACCEPT OFFER');
  await press('ACCEPT TRADE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/may still go through/)]));
  await connection.dev('clear-faults');
  skipCooldown();
  await press('DECLINE');
  await press('DECLINE TRADE');
  await isClosed();
  expect(toasts().at(-1)).toBe('You have accepted the trade');
  expect(connection.calls.filter((call) => call.includes('decline-offer'))).toEqual([]);
});

test('the user can answer a trade while the answer to another one is being sent', async () => {
  const { book, user, find, toasts } = await start();
  const open = () => book.of(user.id, 'open').length;
  const before = open();
  await settle(() => openTradeDetails(find(false, false).id));
  const respond = holdNextAnswer('decline-offer');
  await press('DECLINE');
  await press('DECLINE TRADE');
  await press('Close');
  await settle(() => openTradeDetails(find(false, false).id));
  skipCooldown();
  await press('DECLINE');
  await press('DECLINE TRADE');
  await waitFor(() => expect(toasts()).toHaveLength(1));
  respond();
  await waitFor(() => expect(toasts()).toHaveLength(2));
  expect(open()).toBe(before - 2);
});

test('a late response doesn’t close the chat that the user has opened above the trade', async () => {
  const { find, toasts } = await start();
  await settle(() => openTradeDetails(find(false, false).id));
  const respond = holdNextAnswer('accept-offer');
  await press('ACCEPT OFFER');
  await press('ACCEPT TRADE');
  await press(/^Trade Chat/);
  respond();
  await waitFor(() => expect(toasts()).toEqual(['You have accepted the trade']));
  await settle(() => undefined);
  expect(shownScreen().name).toBe('nuvra.trade.screens.chat');
});

test.each([
  ['the other user’s', 0],
  ['the user’s', 1],
])('if one of %s cards has a new owner, the offer says so', async (_, side) => {
  const { connection, find } = await start();
  const trade = find(false, false);
  const [gone] = trade.sides[side]?.items ?? [];
  if (!gone) throw new Error('No card');
  connection.world.items.give(gone, 3, { type: 'trade' });
  await settle(() => openTradeDetails(trade.id));
  await screen.findByText('This card has a new owner.');
  // The sums are unknown, too.
  expect(await screen.findAllByText('?')).toHaveLength(2);
});

test('the warning on a transfer request disappears when the request is withdrawn', async () => {
  const { book, find } = await start();
  const request = find(false, true);
  await settle(() => openTradeDetails(request.id));
  await screen.findByText(/^NOTE:/);
  book.decline(request.offeredBy, request.id, '');
  await settle(userItemsChanged);
  await screen.findByText('This request has ended.');
  expect(screen.queryByText(/^NOTE:/)).toBeNull();
});

test('a transfer request can be opened like a trade, and accepting it transfers the card', async () => {
  const { find, toasts } = await start();
  const request = find(false, true);
  const card = request.sides.flatMap(({ items }) => items)[0];
  await settle(() => openTradeDetails(request.id));
  await screen.findByRole('heading', { name: 'Incoming Card Transfer Request' });
  await screen.findByText('REQUEST BY');
  await press('ACCEPT');
  await press('ACCEPT REQUEST');
  await isClosed();
  expect(toasts()).toEqual(['You have accepted the card transfer request.']);
  expect(card?.userId).toBe(request.offeredBy);
});

test('the user can open a transfer request from the list, and decline it with a message', async () => {
  const { connection, find, toasts } = await start();
  const request = find(false, true);
  const card = connection.world.items.card(request.sides.flatMap(({ items }) => items)[0]?.id ?? 0);
  const row = await screen.findByRole('button', { name: 'has requested a digital twin' });
  within(row).getByText('rival');
  await within(row).findByRole('img', { name: new RegExp(`, ${card.mintBatch}${card.mintNumber}$`) });
  await press('has requested a digital twin');
  await screen.findByText(/^NOTE:/);
  screen.getByText('rival');
  await press('DECLINE');
  fireEvent.changeText(await screen.findByLabelText('Add a message (optional)'), 'I am fond of it');
  await press('DECLINE REQUEST');
  await isClosed();
  expect(toasts()).toEqual(['You have declined the card transfer request.']);
  expect(connection.world.alerts.of(request.offeredBy)[0]?.message).toBe('I am fond of it');
  await waitFor(() => expect(screen.queryByText('TRANSFER REQUESTS')).toBeNull());
});

test('the user’s own transfer request is withdrawn even if the response is lost', async () => {
  const { connection, find, toasts } = await start();
  const request = find(true, true);
  await turnTo('OUTGOING');
  await press(/you requested a digital twin/);
  await screen.findByRole('heading', { name: 'Outgoing Card Transfer Request' });
  await screen.findByText('OWNED BY');
  screen.getByText('rival');
  await connection.dev('fault', { path: 'trade/decline-offer', kind: 'lose', times: 1 });
  await press('WITHDRAW');
  await press('WITHDRAW REQUEST');
  await isClosed();
  expect(toasts()).toEqual(['You have withdrawn your card transfer request.']);
  expect(request.status).toBe('cancelled');
});

test.each([
  ['My Trades', () => openModal(layout('nuvra.screens.trades.mytrades', {}), {}), 'SEARCH USERS'],
  ['the Trading tab', () => selectTab(MAIN_TABS, 'TradingTab'), 'FIND USERS'],
])('the user can search for someone to trade with from %s', async (_, open, button) => {
  await openApp(open);
  await screen.findByText('has requested a digital twin');
  await press(button);
  fireEvent.changeText(await screen.findByLabelText('Who are you looking for?'), 'carefulcat');
  await press('carefulcat');
  await screen.findByText('You are offering a trade to');
});
