/*
 * Opens stacks of copies in the whole app and checks their order, their recovery after failed
 * requests and what happens when copies vanish. The tests change the simulated service's items
 * directly, which the app doesn't notice until it loads them again. Each test therefore triggers
 * that load itself, by a signal or by running the screen's timer.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { userItemsChanged } from '@/data/queryHooks';
import { selectTab } from '@/navigation/navigator';
import { viewTemplateStack } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';

const start = () => openApp(() => selectTab(MAIN_TABS, 'LibraryTab'));

test('a stack shows the best mint first, and says so when the user has no copies left', async () => {
  const { connection, user } = await start();
  const { catalogue, items } = connection.world;
  const [template] = catalogue.cardTemplates;
  if (!template) throw new Error('No card');
  // Looks the copies up on each call, since the test both removes and adds some.
  const cards = () => items.cards.copies(user.id, template.id);
  for (const card of cards()) items.cards.remove(card);
  // Minted out of order on purpose. A12 and A7 tell numbers from text, as '12' sorts before '7'
  // when compared as text; B1 shows that the batch counts before the number.
  for (const [mintBatch, mintNumber] of [
    ['B', 1],
    ['A', 12],
    ['A', 7],
  ] as const) {
    Object.assign(items.mintCard(template.id, user.id), { mintBatch, mintNumber });
  }
  const path = `cards/owned/${template.id}/users/${user.id}`;
  // Drops two requests for this stack, so that the screen comes to offer TRY AGAIN; the load after
  // the press gets through.
  await connection.dev('fault', { path, kind: 'drop', times: 2 });

  await settle(() => viewTemplateStack({ type: 'card', templateId: template.id }));
  await press('TRY AGAIN');
  // Reads the tiles' labels from top to bottom. The mint is the part after the last comma, such as
  // 'A7'.
  const mints = () =>
    screen.queryAllByRole('button', { name: /, [AB]\d+$/ }).map((tile) => tile.props.accessibilityLabel);
  await waitFor(() => expect(mints().map((name) => name.split(', ').at(-1))).toEqual(['A7', 'A12', 'B1']));

  for (const card of cards()) items.cards.remove(card);
  await settle(userItemsChanged);
  await screen.findByText('You no longer have any copies of this.');
});

test('a copy that is being redeemed disappears once that is done, even if the service sends no message', async () => {
  const { connection, user } = await start();
  const { catalogue, items } = connection.world;
  // With exactly two copies, one is left after the removal, so the test sees a single tile go and
  // not the whole list.
  const template = catalogue.cardTemplates.find(({ id }) => items.cards.copies(user.id, id).length === 2);
  // If no template was found, `Number(undefined)` is NaN, which matches no copies, and the check
  // below throws.
  const [card] = items.cards.copies(user.id, Number(template?.id));
  if (!template || !card) throw new Error('No two cards');
  card.status = 'redeeming';
  // Must be in place before the stack opens, because the screen sets its timer while it is shown.
  const setTimer = jest.spyOn(globalThis, 'setInterval');
  await settle(() => viewTemplateStack({ type: 'card', templateId: template.id }));
  const name = new RegExp(`${card.mintBatch}${card.mintNumber}$`);
  await screen.findByRole('button', { name });
  // Picks out the callback of the 10-second timer. If there is none, `poll` is undefined, nothing
  // is refetched and the last expectation fails.
  const [poll] = setTimer.mock.calls.find(([, time]) => time === 10_000) ?? [];
  setTimer.mockRestore();
  items.cards.remove(card);
  // Runs the timer's callback by hand, so that the test doesn't have to wait ten seconds.
  await settle(() => poll?.());
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
});

test('pressing a sticker in a stack opens it', async () => {
  const { connection, user } = await start();
  const { catalogue, items } = connection.world;
  const [template] = catalogue.stickerTemplates;
  if (!template) throw new Error('No sticker');
  // Mints a sticker of its own, so that the test knows which batch and number to press.
  const sticker = items.mintSticker(template.id, user.id);
  await settle(() => viewTemplateStack({ type: 'sticker', templateId: template.id, copies: 2 }));
  await press(new RegExp(`^${template.title}, .*${sticker.mintBatch}${sticker.mintNumber}$`));
  await screen.findByRole('button', { name: 'Item Info' });
});
