/*
 * Tests the page of a single card, mostly in the whole app with a test service whose world can be
 * read and changed. A typical test picks a card, opens its page, then presses buttons, changes the
 * world or makes requests fail, and waits for the texts that follow. The app doesn't notice a
 * change to the world by itself, so tests announce it with userItemsChanged or run the page's
 * poll. The card's width and its list of actions are tested as plain functions, without the app.
 */
import type { ServiceOptions } from '@service/createService';
import type { Card as KeptCard } from '@service/records';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { userCardIdsForCollectionKey, userCardsKey, userItemsChanged } from '@/data/queryHooks';
import type { Card, ItemStatus } from '@/data/records';
import { SHOWS_ITEMS } from '@/data/userItems';
import { openAchievements } from '@/routes/achievements';
import { viewCard, viewCardDetails } from '@/routes/collection';
import { aCard, aTemplate } from '@/testing/exampleCards';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { buildCardActions } from './cardActions';
import { detailCardWidth } from './detailCardWidth';
import { fetchCard } from './slice';

/** Opens the app and finds one of the user's cards, without opening it. */
async function findCard(isWanted: (card: Card) => boolean, options?: ServiceOptions) {
  const app = await openApp(() => undefined, options);
  const { items, catalogue } = app.connection.world;
  // This is the service's own record and not a copy. Tests change it to act for the service, and
  // read it to see what a request has done.
  const card = items.cards.of(app.user.id).find((one) => {
    const { categoryId, season, level } = catalogue.cardTemplate(one.cardTemplateId);
    // The template must have a level, or the page would lack the level panel that many tests look
    // for.
    return categoryId === 1 && season.id === '2022' && level && isWanted(one);
  });
  if (!card) throw new Error('No such card');
  return { ...app, card };
}

/**
 * Level 2 leaves room for an upgrade, and the upgrade test counts on it when it expects level 3.
 * The other conditions leave out cards that are listed or being worked on.
 */
const isFree = ({ level, status, ethStatus }: Card) =>
  level === 2 && status === 'available' && ethStatus === 'none';

// The last two cases differ by 1 in height but give 300 and 240, so they pin down the limit
// between 599 and 600.
test.each([
  [375, 667, 307],
  [375, 812, 333],
  [768, 1024, 460],
  [400, 600, 300],
  [400, 599, 240],
])('in a window of %d × %d, the width of a card is %d', (width, height, cardWidth) => {
  expect(detailCardWidth({ width, height })).toBe(cardWidth);
});

const player = aTemplate('player', 'newest');
/**
 * The cast allows an insert with just the one field that matters here.
 */
const redeemable = aTemplate('insert', 'standard', { insert: { isRedeemable: true } as never });

// The actions are compared in their order. A card that is leveling has no third action, and a
// redeemable card loses Item Info once it is on the market or being redeemed.
test.each<[what: string, parts: Partial<Card>, actions: string]>([
  ['player', { status: 'available' }, 'Showcase, Item Info, List on Market'],
  ['player', { status: 'market', isMarketList: true }, 'Showcase, Item Info, Edit Listing'],
  ['player', { status: 'leveling' }, 'Showcase, Item Info'],
  ['redeemable', { status: 'available' }, 'Showcase, Item Info, REDEEM'],
  ['redeemable', { status: 'market', isMarketList: true }, 'Showcase, REDEEM'],
  ['redeemable', { status: 'redeeming' }, 'Showcase, REDEEMING…'],
])('a %s card with %j offers %s', (what, parts, actions) => {
  const card = aCard(what === 'player' ? player : redeemable, parts) as Card;
  const offered = buildCardActions({ card, isCardInShowcase: false });
  expect(offered.map(({ label, title }) => label ?? title).join(', ')).toBe(actions);
});

test('three modals above each other can be closed one after the other, without waiting', async () => {
  const { card } = await findCard(isFree);
  // Waits for each modal before opening the next, so that they stack in this order.
  for (const open of [openAchievements, () => viewCard(card.id), () => viewCardDetails(card.id)]) {
    await settle(open);
  }
  // The events carry times 700 milliseconds apart and the same position, like a user who keeps
  // tapping one spot.
  for (const timestamp of [10_000, 10_700, 11_400]) {
    // Several modals have a Close button; the last one found belongs to the modal on top.
    const close = (await screen.findAllByRole('button', { name: 'Close' })).at(-1);
    const tap = { nativeEvent: { pageX: 366, pageY: 71, timestamp } };
    await settle(() => close && fireEvent.press(close, tap));
  }
  expect(shownScreen().name).toBe('nuvra.home.screens.home');
});

test('an upgraded card shows its new image once that is ready', async () => {
  const { connection, card } = await findCard(isFree);
  await settle(() => viewCard(card.id));
  await press(/LEVEL UP/);
  await press('UPGRADE');
  await screen.findByText('RENDERING NEW CARD');
  // The panel already shows the new level, 2 + 1 = 3, while the image is still being rendered.
  expect(screen.getByLabelText('CARD LEVEL 3')).toBeTruthy();

  // Lets the service complete its work. Its record is then available again, but the page learns of
  // it with the next step.
  await connection.dev('finish');
  expect(card.status).toBe('available');
  // The service's alert about the new image does the same.
  await settle(userItemsChanged);
  await waitFor(() => expect(screen.queryByText('RENDERING NEW CARD')).toBeNull());
});

test('a card can be added to the showcase on its page', async () => {
  const { card } = await findCard(isFree);
  await settle(() => viewCard(card.id));
  // A function, because the button's state must be read anew on each attempt.
  const star = () => screen.getByRole('button', { name: 'Showcase' }).props.accessibilityState.selected;
  await press('Showcase');
  await screen.findByText('ADD TO SHOWCASE');
  await press('CONFIRM');
  await waitFor(() => expect(star()).toBe(true));
  // The same button was pressed a moment ago, and a second press within its cooldown would be
  // ignored.
  skipCooldown();
  await press('Showcase');
  await screen.findByText('REMOVE FROM SHOWCASE');
});

test('a card can be redeemed on its page, which then closes', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const template = catalogue.cardTemplates.find(
    ({ insert, properties }) => insert?.isRedeemable && !properties.external_item,
  );
  // Creates the card for this test, as the user needn't own a redeemable one.
  const card = items.mintCard(template?.id ?? 0, user.id);
  await settle(() => viewCard(card.id));
  await press('REDEEM');
  await press('CONFIRM');
  await waitFor(() => expect(card.status).toBe('redeeming'));
  // The button belongs to the card's page, so its absence shows that the page has closed.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Showcase' })).toBeNull());
});

test('a card that the service is working on updates when that is done, even without a message', async () => {
  const { connection, card } = await findCard(({ status }) => status === 'leveling');
  // The spy must be in place before the page opens, or it would miss the timer that the page
  // starts.
  const setTimer = jest.spyOn(globalThis, 'setInterval');
  await settle(() => viewCard(card.id));
  await screen.findByText('RENDERING NEW CARD');
  // Picks the callback that runs every 10 seconds. The test calls it by hand below instead of
  // waiting.
  const [poll] = setTimer.mock.calls.find(([, time]) => time === 10_000) ?? [];
  setTimer.mockRestore();
  // Changes the record without telling the app, so the poll alone can find out. The list of calls
  // is emptied so that the last check sees just the requests made from here on.
  card.status = 'available';
  connection.calls.length = 0;
  await settle(() => poll?.());
  await waitFor(() => expect(screen.queryByText('RENDERING NEW CARD')).toBeNull());
  expect(connection.calls).toContain(`GET cards/${card.id}/upgrade-level-costs`);
});

test.each<[status: ItemStatus | 'creating', title: string]>([
  ['creating', 'TOKENIZING IN PROGRESS'],
  ['eth_locking', 'SENDING TO ETHEREUM WALLET'],
  ['eth_unlocking', 'REQUESTING ITEM FROM ETHEREUM WALLET'],
])('a card is covered while the service works on its token (%s)', async (state, title) => {
  // 'creating' is a value of ethStatus and the other two are values of status, so both fields are
  // searched.
  const { card } = await findCard(({ status, ethStatus }) => [status, ethStatus].includes(state as never));
  await settle(() => viewCard(card.id));
  await screen.findByText(title);
  await press('CLOSE ME');
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
});

test('a card that failed to load can be retried and closed', async () => {
  const { connection, card } = await findCard(isFree);
  // Must come before the page opens, so that its first request for this card fails.
  await connection.dev('fault', { path: `cards/${card.id}`, kind: 'drop' });
  await settle(() => viewCard(card.id));
  // Doesn't wait, unlike the next line: the page must offer Close before the error appears.
  screen.getByRole('button', { name: 'Close' });
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText(/LEVEL UP/);
  await press('Close');
  await waitFor(() => expect(screen.queryByText(/LEVEL UP/)).toBeNull());
});

type Shelf = Connection['world']['items']['cards'];

// Three ways to lose a card: it no longer exists, it belongs to user 1, or it has no owner.
test.each<[what: string, leave: (cards: Shelf, card: KeptCard) => unknown]>([
  ['redeemed', (cards, card) => cards.remove(card)],
  ['sold', (cards, card) => cards.move(card, 1)],
  [
    'bought back',
    (cards, card) => {
      cards.move(card, 0);
      // Without an owner, the service's answer can't name another user, and the page must still
      // see that the card is gone.
      card.userId = undefined;
    },
  ],
])('the page says so if the card was %s while it was open', async (_, leave) => {
  const { connection, card } = await findCard(isFree);
  await settle(() => viewCard(card.id));
  await screen.findByText(/LEVEL UP/);
  leave(connection.world.items.cards, card);
  await settle(userItemsChanged);
  await screen.findByText('You no longer have this card.');
  expect(screen.queryByText(/LEVEL UP/)).toBeNull();
  screen.getByRole('button', { name: 'Close' });
});

test('if the service doesn’t name a card’s owner, the ids of the user’s cards show whether it is gone', async () => {
  // Leaves the owner out of the service's answers, so the page has to look for the card among the
  // ids of the user's cards.
  const { connection, card } = await findCard(isFree, { lean: { without: ['CardWithTemplate.userId'] } });
  await settle(() => viewCard(card.id));
  await screen.findByText(/LEVEL UP/);
  await waitFor(() => expect(connection.calls.some((call) => call.includes('/cardids?'))).toBe(true));
  // Gives the page time to handle the list of ids. The card is in it, so it must still be shown.
  await settle(() => undefined);
  screen.getByText(/LEVEL UP/);

  connection.world.items.cards.move(card, 1);
  await settle(userItemsChanged);
  await screen.findByText('You no longer have this card.');
});

test('a card that the user received after it was cached is not reported as gone', async () => {
  const { connection, user, card } = await findCard(isFree);
  // Makes the details page load and cache the card with another owner, before the user receives
  // it.
  card.userId = 1;
  await settle(() => viewCardDetails(card.id));
  await screen.findByText(card.uuid);
  await press('Close');
  connection.world.items.give(card, user.id, { type: 'trade' });
  // Without this, the page could judge by the old owner in the cache.
  await settle(userItemsChanged);
  await settle(() => viewCard(card.id));
  await screen.findByText(/LEVEL UP/);
  expect(screen.queryByText('You no longer have this card.')).toBeNull();
});

// The two responses differ in shape: the list has whole cards, while the grid has just their ids
// under the id of the template.
test.each<[what: string, key: unknown[], response: (card: Card) => unknown]>([
  ['a list of cards', userCardsKey(), (card) => [card]],
  ['a grid of templates', userCardIdsForCollectionKey(), (card) => ({ [card.cardTemplateId]: [card.id] })],
])('after %s has shown the card, its page shows it and can be retried', async (_, queryKey, response) => {
  const { connection, card } = await findCard(isFree);
  // Fills the cache directly, without opening the screen that would normally do so.
  await queryClient.fetchQuery({ queryKey, queryFn: () => response(card), meta: SHOWS_ITEMS });
  const template = connection.world.catalogue.cardTemplate(card.cardTemplateId);
  // The grid's response has no template, so the page has to find it here by the card's template
  // id.
  queryClient.setQueryData(['cardTemplatesForCollection', 1], [template]);
  // With the card's own request failing, what the page shows about it must come from the cache.
  await connection.dev('fault', { path: `cards/${card.id}`, kind: 'drop' });
  await settle(() => viewCard(card.id));
  await screen.findByRole('button', { name: 'Item Info' });
  await screen.findByRole('button', { name: 'TRY AGAIN' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText(/LEVEL UP/);
  expect(screen.queryByText('TRY AGAIN')).toBeNull();
});

test('the store has the last refetched card, and whether a request is running', async () => {
  const { connection, store, card } = await findCard(isFree);
  // A function, so that each check reads the current state and not an earlier one.
  const state = () => store.getState().screens.collection.ViewCard;
  store.dispatch(fetchCard({ cardId: card.id }));
  // Checked without waiting, so loading must be set as soon as the request is dispatched.
  expect(state().loading).toBe(1);
  await waitFor(() => expect(state()).toMatchObject({ loading: 0, cardimg: { id: card.id } }));

  // Applies to the request for any card, so the id 1 below needn't belong to an existing one.
  await connection.dev('fault', { path: 'cards/*', kind: 'refuse', error: 'Not now.' });
  store.dispatch(fetchCard({ cardId: 1 }));
  await waitFor(() => expect(state()).toMatchObject({ loading: 0, validationMessage: 'Not now.' }));
  // A failed request sets the message but leaves the card from the last success in place.
  expect(state().cardimg?.id).toBe(card.id);
});
