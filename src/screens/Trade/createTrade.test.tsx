/*
 * Runs the trade screen inside the whole app, against a service whose data the tests edit through
 * `connection.world` and whose failures they switch on with `connection.dev`. `start` opens the
 * screen with a known set of cards, and most tests then fill the offer by dispatching `toggleCard`
 * instead of going through the item picker. What was sent is judged from the log of calls and from
 * the service's trade book. Many of the offer tests are about failed or lost responses, after
 * which the app must find out whether the offer arrived before it sends it again.
 */
import type { ServiceOptions } from '@service/createService';
import { marketBook } from '@service/domains/market/book';
import { tradeBook } from '@service/domains/trades/book';
import { freeCards } from '@service/domains/trades/rivalBot';
import type { Card } from '@service/records';
import { screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { userItemsChanged } from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { DAY } from '@/platform/time';
import { openUserProfile } from '@/routes/profile';
import { openCreateTrade, openOutgoingTrades, openTradeGeneralChat, pushCreateTrade } from '@/routes/trade';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { toggleCard } from './CreateTrade/toggleCard';

/** Opens `CreateTrade`. `card` creates copies of a card that neither user owns yet. */
async function start(options?: ServiceOptions) {
  const started = await openApp(() => undefined, options);
  const { connection, store, user } = started;
  const { items, users, catalogue } = connection.world;
  const rival = users.named('rival');
  const [one, other] = catalogue.cardTemplates;
  if (!one || !other) throw new Error('No cards');
  // With no copies left on either side, the score changes depend only on the copies that a test
  // creates itself.
  for (const { id } of [one, other]) {
    for (const owner of [user, rival])
      for (const card of items.cards.copies(owner.id, id)) items.cards.remove(card);
  }
  // `Object.assign` sets the rating on the minted object itself and returns that same object, so a
  // test can later hand it to `items.cards.move`.
  const card = (owner: { id: number }, rating: number, template = one) =>
    Object.assign(items.mintCard(template.id, owner.id), { rating }) as Card;
  await settle(() => openCreateTrade({ _id: rival.id, name: 'rival', avatar: '' }));
  // Passes only the id, without the card's data, so the screen has to load the card itself. The
  // sums test relies on this when it makes one card fail to load.
  const toggle = (id: number, direction: 'in' | 'out') =>
    settle(() => store.dispatch(toggleCard({ cardId: id, direction })));
  // Counts requests, not offers that arrived: one that was refused, or whose response was lost,
  // counts too.
  const sent = () => connection.calls.filter((call) => call.startsWith('POST trade/create-offer')).length;
  return { ...started, rival, other, card, toggle, sent };
}

test('the sums count the cards in the offer, and are unknown if one of them can’t be loaded', async () => {
  const { connection, user, rival, other, card, toggle } = await start();
  // A rating of 6.7 is a score of 67. The user has no copy, so they gain all of it, shown once at
  // the card and once in the sum. The rival gives their only copy and loses 67.
  const theirs = card(rival, 6.7);
  // Only the better copy is offered. The user falls back on the one rated 3.9 and loses 41 - 39 =
  // 2, so their sum is 67 - 2 = 65. The rival has no copy and gains 41, which makes -67 + 41 =
  // -26.
  const [best] = [card(user, 4.1, other), card(user, 3.9, other)];
  await toggle(theirs.id, 'in');
  await screen.findAllByText('YOU NEED');
  await waitFor(() => expect(screen.getAllByText('+67')).toHaveLength(2));
  await toggle(best?.id ?? 0, 'out');
  await screen.findByText('+65');
  screen.getByText('-26');

  // A single card that can't be loaded makes both sums unknown, hence two question marks. Removing
  // it must bring the old sum back, so the failure may not stick.
  await connection.dev('fault', { path: 'cards/9999', kind: 'refuse' });
  await toggle(9999, 'out');
  await waitFor(() => expect(screen.getAllByText('?')).toHaveLength(2));
  await press('Remove card');
  await screen.findByText('+65');
});

test('when the user offers a card that is for sale, it is taken off the market once', async () => {
  const { connection, rival, user, card, store } = await start();
  const market = marketBook(connection.world);
  // Both cards are listed, so the test can tell the user's own listing from the rival's.
  const [own, theirs] = [user, rival].map((owner) => {
    const one = card(owner, 1);
    market.list(owner.id, 'card', one.id, 5, null);
    // A copy, like the item picker's, which doesn't change when the listing is removed.
    return { ...one };
  });
  const delisted = () => connection.calls.filter((call) => call.startsWith('DELETE market')).length;
  const pick = (one: Card | undefined, direction: 'in' | 'out') =>
    settle(() => one && store.dispatch(toggleCard({ card: one, cardId: one.id, direction })));
  await pick(theirs, 'in');
  // The rival's listing isn't the user's to remove, so asking for a listed card sends no request.
  expect(delisted()).toBe(0);
  // The strings only name the steps: each pass toggles the same card with direction 'out'. At the
  // third pass the copy still looks as it did when it was for sale, so a second removal would show
  // up here.
  for (const _ of ['in', 'out', 'in again']) await pick(own, 'out');
  expect(delisted()).toBe(1);
  expect(store.getState().notifications.map(({ type }) => type)).toEqual(['success']);
});

test.each([
  ['', []],
  [', even if the service doesn’t name its owner', ['CardWithTemplate.userId']],
])('a card that has a new owner says so and can be removed%s', async (_, without) => {
  const { connection, user, card, toggle } = await start({ lean: { without } });
  // The second case leaves the owner's id out of the service's answers. The screen must then
  // notice the move from the user's list of copies, which no longer has the card.
  const own = card(user, 1);
  await toggle(own.id, 'out');
  // Waits until the card's figures are shown, so that the move happens to a card that was already
  // loaded with its owner's copies.
  await screen.findByText('THEY NEED');
  // This changes only the service's data. The app learns of it through `userItemsChanged` on the
  // next line.
  connection.world.items.cards.move(own, 3);
  await settle(() => userItemsChanged());
  await screen.findByText('This card has a new owner.');
  await press('Remove card');
  await screen.findByText('What will you give?');
});

describe('an offer', () => {
  // One card on each side is the smallest offer that can be sent. The ratings don't matter to
  // these tests.
  async function startWithOffer() {
    const started = await start();
    const { card, rival, user, toggle } = started;
    await toggle(card(rival, 2).id, 'in');
    await toggle(card(user, 1).id, 'out');
    return started;
  }
  const isClosed = () => waitFor(() => expect(shownScreen().name).toBe('nuvra.home.screens.home'));

  test('needs an item on each side', async () => {
    const { card, rival, toggle, sent } = await start();
    await toggle(card(rival, 2).id, 'in');
    // The mock keeps the alert from opening, and records its arguments. The first one is the
    // title.
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
    await press('SEND OFFER');
    expect(alert.mock.calls[0]?.[0]).toBe('Uneven Trade');
    expect(sent()).toBe(0);
  });

  test('is sent, and the screen closes', async () => {
    const { connection, rival, toasts } = await startWithOffer();
    await press('SEND OFFER');
    await isClosed();
    expect(toasts()).toEqual(['Trade offer sent: Your offer has been sent.']);
    const [newest] = tradeBook(connection.world).of(rival.id, 'open');
    expect(newest?.sides.map(({ items }) => items.length)).toEqual([1, 1]);
  });

  test('stays on the screen if the service refuses it, with a toast that says why', async () => {
    const { connection, toasts } = await startWithOffer();
    await connection.dev('fault', { path: 'trade/create-offer', kind: 'refuse', error: 'Not now.' });
    await press('SEND OFFER');
    await waitFor(() => expect(toasts()).toEqual(['Trade offer was not sent: Not now.']));
    // This prompt stands in for an empty side, so its absence shows that the offered card is still
    // there after the refusal.
    expect(screen.queryByText('What will you give?')).toBeNull();
  });

  test.each(['open', 'accepted'])(
    'is not sent twice if the response was lost and it is now %s',
    async (status) => {
      const { connection, rival, sent, toasts } = await startWithOffer();
      // With 'lose', the service stores the offer but its response never reaches the app. The
      // fault on `trade` also keeps the app from looking the offer up, so the first press can only
      // end in "No answer yet".
      await connection.dev('fault', { path: 'trade/create-offer', kind: 'lose' });
      await connection.dev('fault', { path: 'trade', kind: 'drop' });
      await press('SEND OFFER');
      await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
      await connection.dev('clear-faults');
      const book = tradeBook(connection.world);
      // Accepting takes the offer out of the open ones, so a search among open offers alone would
      // miss it and send it again.
      if (status === 'accepted') book.accept(rival.id, book.of(rival.id, 'open')[0]?.id ?? 0);
      skipCooldown();
      await press('SEND OFFER');
      await isClosed();
      // The second press must find the offer that arrived and report it as sent, without another
      // request.
      expect(sent()).toBe(1);
      expect(toasts().at(-1)).toMatch(/has been sent/);
    },
  );

  test('is only sent after the user has seen a similar one whose response was lost', async () => {
    const { connection, card, user, rival, toggle, sent, toasts } = await startWithOffer();
    await connection.dev('fault', { path: 'trade/create-offer', kind: 'lose', times: 1 });
    await connection.dev('fault', { path: 'trade', kind: 'drop' });
    await press('SEND OFFER');
    await waitFor(() => expect(toasts()).toHaveLength(1));
    await connection.dev('clear-faults');
    // The offer now has two cards going out, while the one that arrived has one. They are similar
    // but not equal, so the app can't treat the new one as already sent.
    await toggle(card(user, 3).id, 'out');
    skipCooldown();
    await press('SEND OFFER');
    await waitFor(() => expect(toasts().at(-1)).toMatch(/^Trade offer was not sent: .* OUTGOING/));
    // Instead of sending, the second press takes the user to their outgoing trades, where the
    // earlier offer is listed. The count below is therefore still 1.
    expect(shownScreen().name).toBe('nuvra.trade.screens.home');
    await screen.findByRole('button', { name: /^You have sent an offer to rival a few seconds ago/ });
    expect(sent()).toBe(1);

    await press('Close');
    skipCooldown();
    // The user has now seen the earlier offer, so the third press sends this one as a second
    // trade, with both cards on the user's side.
    await press('SEND OFFER');
    await isClosed();
    const [newest] = tradeBook(connection.world).of(rival.id, 'open');
    expect([sent(), newest?.sides[0].items.length]).toEqual([2, 2]);
  });

  test.each([
    ['is cleared', false],
    ['stays if the user has changed it since', true],
  ])('whose response was lost %s when the app finds that it has arrived', async (_, isChanged) => {
    const { connection, store, card, user, toggle, toasts } = await startWithOffer();
    await connection.dev('fault', { path: 'trade/create-offer', kind: 'lose', times: 1 });
    // Only the first lookup fails. The one that follows the recovery gets through and finds the
    // offer, without another press.
    await connection.dev('fault', { path: 'trade', kind: 'drop', times: 1 });
    await press('SEND OFFER');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
    if (isChanged) await toggle(card(user, 3).id, 'out');
    await settle(notifyServiceRecovered);
    await waitFor(() => expect(toasts().at(-1)).toMatch(/has been sent/));
    expect(shownScreen().name).toBe('nuvra.trade.screens.CreateTrade');
    // If the user added a card in the meantime, clearing would lose their work, so both cards
    // stay. An unchanged offer is emptied. In both cases the screen stays open.
    expect(store.getState().screens.trade.CreateTrade.cardsOut).toHaveLength(isChanged ? 2 : 0);
  });

  test('that is slow to send doesn’t clear the next one, which is for another user', async () => {
    const { store, user, card, toggle, toasts } = await startWithOffer();
    // Holds the answer back until `respond` is called, so the screen can be closed and opened for
    // user 3 while the first offer is still on its way.
    const respond = holdNextAnswer('trade/create-offer');
    await press('SEND OFFER');
    await press('CLOSE');
    await settle(() => openCreateTrade({ _id: 3, name: 'third', avatar: '' }));
    // In the meantime, the user can put together the next offer.
    await press('ADD ITEMS OUT');
    await waitFor(() => expect(shownScreen().name).toBe('nuvra.collection.screens.SelectCollection'));
    const { id } = card(user, 1);
    await toggle(id, 'out');
    await settle(respond);
    await waitFor(() => expect(toasts()).toHaveLength(1));
    // The late answer may show its toast, but must leave alone the offer that has since taken the
    // first one's place in the store.
    expect(store.getState().screens.trade.CreateTrade).toMatchObject({ otherUserId: 3, cardsOut: [id] });
  });

  test('to another user starts empty, and the one below it keeps its user', async () => {
    const { store, rival, card, toggle } = await startWithOffer();
    // Both trade screens use this one part of the store. That is why the upper one must start
    // empty, and why the lower one has to get its user back when the upper one closes.
    const offer = () => store.getState().screens.trade.CreateTrade;
    await settle(openOutgoingTrades);
    const above = shownScreen().key;
    await settle(() => pushCreateTrade(above, { otherUser: { id: 3, username: 'third', avatar: '' } }));
    expect(offer()).toMatchObject({ otherUserId: 3, cardsIn: [], cardsOut: [] });
    await toggle(card({ id: 3 }, 1).id, 'in');
    await settle(() => dismissModal(above));
    await screen.findByText('What would you like?');
    // Only the user is restored. The lower screen's requested card is gone, which is why its empty
    // prompt shows again.
    expect(offer()).toMatchObject({ otherUserId: rival.id, cardsIn: [] });
  });

  test('is not mistaken for an earlier trade of the same cards in the other direction', async () => {
    const { connection, user, rival, card, toggle, sent } = await start();
    const [theirs, own] = [card(rival, 2), card(user, 1)];
    const book = tradeBook(connection.world);
    // After this trade the rival has `own` and the user has `theirs`, so the directions below are
    // the reverse of what the names suggest.
    book.accept(rival.id, book.offer(user.id, rival.id, [theirs, own]).id);
    await toggle(own.id, 'in');
    await toggle(theirs.id, 'out');
    await connection.dev('fault', { path: 'trade/create-offer', status: 503, times: 1 });
    await press('SEND OFFER');
    skipCooldown();
    await press('SEND OFFER');
    await isClosed();
    // Both trades hold the same two cards. If the app compared only the cards, it would take the
    // accepted trade for this offer and stop at one request.
    expect(sent()).toBe(2);
  });

  test('is not mistaken for the same trade a few days ago, if the cards have been traded back since', async () => {
    const { connection, user, rival, card, toggle, toasts } = await start();
    const [theirs, own] = [card(rival, 2), card(user, 1)];
    const book = tradeBook(connection.world);
    const swap = (makerId: number, partnerId: number) => {
      const trade = book.offer(makerId, partnerId, [theirs, own]);
      book.accept(partnerId, trade.id);
      trade.created = new Date(Date.now() - 3 * DAY).toISOString();
    };
    // The first swap has the same maker, partner and cards as the offer below, and the second one
    // returns the cards to their owners. Both are dated three days back, which sets them apart
    // from an offer made just now.
    swap(user.id, rival.id);
    swap(rival.id, user.id);
    await toggle(theirs.id, 'in');
    await toggle(own.id, 'out');
    await connection.dev('fault', { path: 'trade/create-offer', kind: 'drop', times: 1 });
    await press('SEND OFFER');
    // The lookup works here and does find the old swap. A toast saying that the offer has been
    // sent would mean that the app took it for the new one.
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  });

  test('is sent by the second press if the service was down at the first', async () => {
    const { connection, sent } = await startWithOffer();
    await connection.dev('fault', { path: 'trade/create-offer', status: 503, times: 1 });
    await press('SEND OFFER');
    skipCooldown();
    await press('SEND OFFER');
    await isClosed();
    // Nothing arrived at the first press, so unlike after a lost response, the second one has to
    // send a request again.
    expect(sent()).toBe(2);
  });
});

test.each([
  ['a chat', openTradeGeneralChat, 'Trade, rival', 'nuvra.trade.screens.chat'],
  ['a profile', openUserProfile, 'TRADE', 'nuvra.profile.screens.UserProfile'],
])(
  'after sending an offer that was started from %s, the user is back there',
  async (_, open, button, origin) => {
    // Doesn't use `start`, which opens the trade screen directly: here the screen must be reached
    // through the button on the chat or profile, as that is where the user should return.
    const { connection, store, user } = await openApp(() => undefined);
    const rival = connection.world.users.named('rival');
    await settle(() => open(rival.id));
    await press(button, -1);
    await screen.findByText('You are offering a trade to');
    for (const [owner, direction] of [
      [rival, 'in'],
      [user, 'out'],
    ] as const) {
      const [card] = freeCards(connection.world, owner.id);
      await settle(() => store.dispatch(toggleCard({ cardId: card?.id ?? 0, direction })));
    }
    await press('SEND OFFER');
    await waitFor(() => expect(shownScreen().name).toBe(origin));
  },
);

test('the stickers in the item picker say that only cards can be picked', async () => {
  await start();
  await press('What will you give?');
  await press('Stickers');
  await press('Stickers');
  await screen.findByText('You can only add cards.');
  await press('DONE');
  expect(shownScreen().name).toBe('nuvra.trade.screens.CreateTrade');
});
