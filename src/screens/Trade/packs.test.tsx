/*
 * Builds offers from packs, cards and stickers, and checks what ends up in the service's trade
 * book. `start` gives both users the same packs and returns helpers that push the pickers on top
 * of the trade screen, for either direction. The tests then work the pickers by button names, with
 * `marked` telling which tiles are selected. Consecutive presses go through `pressNext`, because a
 * quick second press would be ignored.
 */
import { tradeBook } from '@service/domains/trades/book';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { SelectionMark } from '@/components/cards/SelectionMark';
import { screen as layout, popTo, push } from '@/navigation/navigator';
import { openCreateTrade, type TradeDirection } from '@/routes/trade';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { togglePack, toggleSticker } from './CreateTrade/slice';

/** Opens `CreateTrade`. Each user has one copy of the pack `single`, and two of `double`. */
async function start() {
  const started = await openApp(() => undefined);
  const { connection, user } = started;
  const { catalogue, items, users } = connection.world;
  const rival = users.named('rival');
  const [single, double] = catalogue.packTemplates.filter(({ categoryId }) => categoryId === 1);
  if (!single || !double) throw new Error('No packs');
  // Packs that the users already have would add tiles and upset the expected lists of marks, so
  // they go first. `double` is in the list twice to get two copies.
  for (const { id: userId } of [user, rival]) {
    for (const pack of items.packs.of(userId)) items.packs.remove(pack);
    for (const { id } of [single, double, double]) items.addPack(id, userId);
  }

  await settle(() => openCreateTrade({ _id: rival.id, name: 'rival', avatar: '' }));
  // The key is read while the trade screen is on top. The pickers need it later, both to be pushed
  // onto that screen and to find their way back to it.
  const { key: createTrade } = shownScreen();
  const pickPacks = (direction: TradeDirection) => {
    const picker = layout('nuvra.trade.screens.SelectPack', {
      direction,
      backToTrade: () => popTo(createTrade),
    });
    return settle(() => push(createTrade, picker));
  };
  const pickCategory = (direction: TradeDirection) => {
    const props = { direction, createTradeScreenId: createTrade };
    return settle(() => push(createTrade, layout('nuvra.trade.screens.SelectCategory', props)));
  };
  // Undefined as long as the rival has no open offer, so it can be polled with `waitFor`. The
  // first side holds what the user gives, the second what they get.
  const newest = () =>
    tradeBook(connection.world)
      .of(rival.id, 'open')[0]
      ?.sides.map(({ items }) => items);
  return {
    ...started,
    rival,
    single: single.name,
    double: double.name,
    pickPacks,
    pickCategory,
    newest,
  };
}

/** Presses a button after a pause, so that the press isn't ignored as a repeated tap. */
async function pressNext(name: string | RegExp) {
  skipCooldown();
  await press(name);
}

/** For each item with this name, whether it is marked as selected. */
const marked = (name: string | RegExp) =>
  screen
    .getAllByRole('button', { name })
    .map((tile) => within(tile).UNSAFE_queryAllByType(SelectionMark).length > 0);

test('packs of both users can be added, removed and sent', async () => {
  const { single, double, pickPacks, newest } = await start();
  await pickPacks('out');
  await press(single);
  expect([marked(single), marked(double)]).toEqual([[true], [false]]);
  // The same tile toggles: the second press takes the pack out again, and the third puts it back
  // for the rest of the test.
  await pressNext(single);
  expect(marked(single)).toEqual([false]);
  await pressNext(single);

  // If there are several copies, the user picks one on the next screen.
  await pressNext(double);
  await screen.findByRole('heading', { name: double });
  skipCooldown();
  // Index 1 is the second of the two copies, so only the second mark is set.
  await press(double, 1);
  expect(marked(double)).toEqual([false, true]);
  await pressNext('DONE');

  // Pressing a pack in the offer removes it.
  await pressNext(single);
  expect(screen.queryByRole('button', { name: single })).toBeNull();
  await pickPacks('in');
  // `single` was taken out of the user's side above, so the same name can now be picked from the
  // rival's packs.
  await pressNext(single);
  await pressNext('DONE');
  await pressNext('SEND OFFER');
  await waitFor(() =>
    expect(newest()).toMatchObject([
      [{ packTemplate: { name: double } }],
      [{ packTemplate: { name: single } }],
    ]),
  );
});

test('an offer can combine a pack with a card from another category', async () => {
  const { connection, store, user, rival, single, pickPacks, pickCategory, newest } = await start();
  const { catalogue, items } = connection.world;
  const { season } = store.getState().app;
  const found = catalogue.collections.find(
    (one) =>
      one.categoryId === 2 && one.season === String(season) && one.collection.name === 'The Headliners',
  );
  const [templateId = 0] = found?.cardTemplateIds ?? [];
  // The user gets a copy too, so they don't need the rival's card. That makes the picker say that
  // there is nothing they need, until NEED ONLY is switched off.
  items.mintCard(templateId, user.id);
  const { id, mintBatch, mintNumber } = items.mintCard(templateId, rival.id);
  await pickPacks('out');
  await press(single);
  await pressNext('DONE');

  await pickCategory('in');
  await pressNext('Streamers');
  await pressNext(/^The Headliners/);
  await pressNext(/^The Headliners/);
  await screen.findByText(/^They don’t have anything you need here/);
  await settle(() => fireEvent(screen.getByRole('switch', { name: 'NEED ONLY' }), 'valueChange', false));
  await pressNext(/, The Headliners$/);
  // Batch and number identify the copy, as its name alone would also fit others of the same card.
  const copy = new RegExp(`, ${mintBatch}${mintNumber}$`);
  await pressNext(copy);
  expect(marked(copy)).toEqual([true]);
  await pressNext('DONE');
  await screen.findByRole('button', { name: single });
  await pressNext('SEND OFFER');
  await waitFor(() => expect(newest()).toMatchObject([[{ packTemplate: { name: single } }], [{ id }]]));
});

test('an offer of stickers and packs is recognized after its response was lost', async () => {
  const { connection, store, user, rival, newest } = await start();
  const { catalogue, items } = connection.world;
  const mint = (userId: number) => items.mintSticker(catalogue.stickerTemplates[0]?.id ?? 0, userId).id;
  // Both stickers are made from the same template, so only their ids can tell the two sides apart.
  const [own, theirs, packId = 0] = [mint(user.id), mint(rival.id), items.packs.of(user.id)[0]?.id];
  await settle(() => store.dispatch(toggleSticker({ stickerId: own, direction: 'out' })));
  await settle(() => store.dispatch(togglePack({ packId, direction: 'out' })));
  await settle(() => store.dispatch(toggleSticker({ stickerId: theirs, direction: 'in' })));
  // Lookups aren't disturbed here, so a single press is enough: the app finds the offer by its
  // stickers and pack, and reports it as sent.
  await connection.dev('fault', { path: 'trade/create-offer', kind: 'lose', times: 1 });
  await press('SEND OFFER');
  await waitFor(() =>
    expect(store.getState().notifications).toMatchObject([{ subtitle: 'Your offer has been sent.' }]),
  );
  expect(newest()).toMatchObject([[{ id: own }, { id: packId }], [{ id: theirs }]]);
  // A second request would mean that the app hadn't recognized the offer and had sent it again.
  expect(connection.calls.filter((call) => call.includes('create-offer'))).toHaveLength(1);
});
