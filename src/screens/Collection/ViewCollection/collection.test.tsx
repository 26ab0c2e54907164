/*
 * Runs the collection page inside the whole app, against the world of cards, stickers and users
 * behind the test connection. Each test first puts that world into a known state through start,
 * then opens the collection and finds tiles by their accessibility labels. A change to the world
 * doesn't reach the screen by itself: the tests trigger a reload by an event, a pull or an
 * invalidated query.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { MAIN_TABS } from '@/core/roots/tabs';
import { queryClient } from '@/data/queryClient';
import { cardKey, userItemsChanged } from '@/data/queryHooks';
import { registerScreens, selectTab } from '@/navigation/navigator';
import { openCollection } from '@/routes/collection';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, pullDown, settle } from '@/testing/openApp';
import { ViewCollection } from '.';

/** Opens the app. `copies` has the number of copies that the user owns of each of the collection's first cards. */
async function start(name: string, ...copies: number[]) {
  const { connection, store, user } = await openApp(() => selectTab(MAIN_TABS, 'LibraryTab'));
  const { catalogue, items } = connection.world;
  const found = catalogue.collections.find(
    (one) => one.collection.name === name && one.season === '2022' && one.categoryId === 1,
  );
  if (!found) throw new Error('No such collection');
  // Sets the number of copies instead of adding to it: existing copies are removed first, so
  // give(0, 0) takes the first card away from the user.
  const give = (index: number, amount: number) => {
    const id = found.cardTemplateIds[index] ?? 0;
    for (const card of items.cards.copies(user.id, id)) items.cards.remove(card);
    for (let count = 0; count < amount; count++) items.mintCard(id, user.id);
  };
  // Cards beyond the given amounts keep whatever the world holds for the user, so a test should
  // give an amount for each card it relies on.
  for (const [index, amount] of copies.entries()) give(index, amount);
  /** Matches the accessibility label of a card's tile. `index` is the card's position in the collection. */
  const tile = (index: number, more = '') =>
    new RegExp(`^${catalogue.cardTemplate(found.cardTemplateIds[index] ?? 0).player?.handle}, .*${more}$`);
  const { id: collectionId } = found.collection;
  // Opening is left to the test, so that it can hold an answer, set a fault or change the season
  // before the collection loads.
  const open = () => settle(() => openCollection({ collectionId }));
  return { connection, store, user, collectionId, open, give, tile };
}

const button = (name: string | RegExp) => screen.findByRole('button', { name });

test('pressing a card opens ways to get it, its only copy, or all its copies', async () => {
  // The amounts cover the three outcomes of a press: no copy leads to the ways to acquire the
  // card, one copy to the card itself, and several to the stack.
  const { open, tile } = await start('Tier 3 Legendary', 0, 1, 3);
  await open();
  await press(tile(0, 'NEED'));
  await screen.findByRole('heading', { name: 'Acquire Card' });
  await press('Close');
  await press(tile(2, 'x3'));
  await screen.findByRole('heading', { name: 'Stack' });
  await press('Back');
  await press(tile(1, 'Legendary'));
  await screen.findByText(/^Edition of/);
});

test('no card is marked as missing before the user’s cards have loaded, and changes show immediately', async () => {
  const { user, open, give, tile } = await start('Tier 3 Legendary', 1, 1, 1, 0);
  // This has to come before opening, or the request for the owned ids would already have been
  // answered.
  const respond = holdNextAnswer(`collections/users/${user.id}/cardids`);
  await open();
  // The heading shows that the page is there while the owned ids are still held back. Without this
  // wait, the check for NEED would also pass on an empty screen.
  await screen.findByRole('heading', { name: 'Tier 3 Legendary' });
  expect(screen.queryByText('NEED')).toBeNull();
  await settle(respond);
  await button(tile(3, 'NEED'));

  // The fourth card goes from missing to two copies. Progress counts templates, not copies, so the
  // header then says 4/4 and not 5/4.
  give(3, 2);
  await settle(userItemsChanged);
  await button(tile(3, 'x2'));
  await screen.findByText('4/4 Collected');

  await press(/RANK/);
  await screen.findByRole('heading', { name: 'Collection Leaderboard' });
});

test('pulling down the collection shows new stickers', async () => {
  const { connection, user, open } = await start('Stickers');
  const { catalogue, items } = connection.world;
  const [template] = catalogue.stickerTemplates;
  if (!template) throw new Error('No sticker');
  // The user must start without this sticker, so that the two minted below make exactly x2.
  for (const sticker of items.stickers.copies(user.id, template.id)) items.stickers.remove(sticker);
  await open();
  await button(new RegExp(`^${template.title}, .*NEED$`));
  for (const _ of ['first', 'second']) items.mintSticker(template.id, user.id);
  await pullDown();
  await button(new RegExp(`^${template.title}, .*x2$`));
});

test('if an open card turns out to be gone, the collection below marks it as missing', async () => {
  const { open, give, tile } = await start('Tier 3 Legendary', 1);
  await open();
  await press(tile(0));
  await screen.findByText(/^Edition of/);
  // The copy disappears while its card is open. The app still has the old data until the card
  // queries are invalidated.
  give(0, 0);
  await settle(() => queryClient.invalidateQueries({ queryKey: cardKey() }));
  await screen.findByText('You no longer have this card.');
  await press('Close');
  await button(tile(0, 'NEED'));
});

test('cards that failed to load can be retried', async () => {
  const { connection, collectionId, open, tile } = await start('Tier 3 Legendary', 1);
  const path = `collections/${collectionId}/card-templates`;
  // The fault must be in place before the collection opens, as it is the first load that should
  // fail.
  await connection.dev('fault', { path, kind: 'drop', times: 2 });
  await open();
  await press('TRY AGAIN');
  await button(tile(0));
});

test('a collection of another season can be opened, and the page says so if a collection doesn’t exist', async () => {
  const { connection, store, open, tile } = await start('Tier 3 Legendary', 1);
  // The collection belongs to 2022, so a search limited to the chosen season can't find it.
  await settle(() => store.dispatch(setSeason('2019')));
  await open();
  await button(tile(0));
  // The last summary request is the one that counts: it must have gone out without a season, which
  // shows that the search was widened to all of them.
  expect(connection.calls.filter((call) => call.includes('user-summary')).at(-1)).not.toContain('seasons');
  await settle(() => openCollection({ collectionId: 99_999 }));
  await screen.findByText('We couldn’t find this collection.');
});

test('for a trade, only the owner’s cards are listed, and with NEED ONLY just those that the other user lacks', async () => {
  const { connection, user, collectionId, open, tile } = await start('Tier 3 Legendary', 1, 2, 0, 0);
  const { catalogue, items, users } = connection.world;
  const rival = users.named('rival');
  // The rival gets the first card and loses the second. The user owns both, so NEED ONLY should
  // leave just the second.
  const [first = 0, second = 0] = catalogue.collection(collectionId).cardTemplateIds;
  for (const card of items.cards.copies(rival.id, second)) items.cards.remove(card);
  items.mintCard(first, rival.id);
  // One of the user's two copies is already in the trade. That is enough for the whole tile to be
  // selected.
  const [chosen] = items.cards.copies(user.id, second);

  // The screen registered below reads this variable when it renders, so a new value takes effect
  // once the collection is opened again.
  let showNeeded = true;
  const load = async () => ({
    default: ({ componentId }: { componentId: string }) => (
      <ViewCollection
        {...{ componentId, collectionId, categoryId: 1, userId: user.id, otherUserId: rival.id, showNeeded }}
        isTrade
        direction="out"
        cardsOut={chosen && [chosen.id]}
      />
    ),
  });
  // Puts the trade version in place of the user's own collection under the same screen id, so
  // open() leads to the picker.
  registerScreens([{ id: 'nuvra.collection.screens.ViewCollection', load }], (picker) => picker);
  await open();
  expect((await button(tile(1, 'x2'))).props.accessibilityState).toMatchObject({ selected: true });
  expect(screen.queryByRole('button', { name: tile(0) })).toBeNull();
  // The ranking is hidden while picking cards for a trade.
  expect(screen.queryByText('RANK')).toBeNull();

  showNeeded = false;
  await press('Back');
  await open();
  await press(tile(0));
  await button('DONE');
  // Without NEED ONLY the first card appears, but the third still doesn't, because the user has no
  // copy to give.
  await waitFor(() => expect(screen.queryByRole('button', { name: tile(2) })).toBeNull());
});
