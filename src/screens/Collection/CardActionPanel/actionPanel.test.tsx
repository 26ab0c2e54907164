/*
 * Checks which actions the panel offers for each state of an item, and follows them through to the
 * simulated service. The first tests open the panel for a card through its registered screen id.
 * The market test replaces the component behind that id with `ActionPanel`, so that the same steps
 * can run for a sticker. Assertions read the service's own item objects, which change as requests
 * are handled.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { providers } from '@/core/registry/providers';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { registerScreens, screen as screenOf } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import { viewCard, viewSticker } from '@/routes/collection';
import { holdNextCall } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { ActionPanel } from './ActionPanel';

const PANEL = 'nuvra.collection.screens.CardActionPanel';
const showPanel = (cardId: number) => settle(() => openOverlay(screenOf(PANEL, { cardId })));

/**
 * Throws when the user owns no such card, so a missing fixture is not mistaken for a panel without
 * rows.
 */
async function openPanel(isWanted: (card: Card) => boolean) {
  const app = await openApp(() => undefined);
  const card = app.connection.world.items.cards.of(app.user.id).find(isWanted);
  if (!card) throw new Error('No such card');
  await showPanel(card.id);
  return { ...app, card };
}

/**
 * The beginnings of the labels that `rows` collects. A row whose label starts otherwise is not
 * seen by the tests, so a new action needs its beginning added here.
 */
const ROWS =
  /^(Sell Back|Card Already|List on|Remove from|Create Ethereum|Tokenizing|Send to|Retrieve|Processing)/;
/**
 * Returns the labels in the order shown, which the tests compare too. It waits for the first
 * match, so it can't be used to check that there are no rows.
 */
const rows = async () => (await screen.findAllByText(ROWS)).map(({ props }) => props.children);

// Signed cards are kept out of the first case, as they would add the row 'Card Already Signed'.
// For the two wallet states the status alone selects the card.
test.each<[what: string, isWanted: (card: Card) => boolean, offered: string[]]>([
  [
    'a card without a token',
    ({ ethStatus, status, signatureImage }) =>
      ethStatus === 'none' && status === 'available' && !signatureImage,
    ['List on Market', 'Create Ethereum Token'],
  ],
  [
    'a card that is being tokenized',
    ({ ethStatus }) => ethStatus === 'creating',
    ['List on Market', 'Tokenizing...'],
  ],
  [
    'a token on its way to the wallet',
    ({ status }) => status === 'eth_locking',
    ['List on Market', 'Processing...'],
  ],
  [
    'a token in the wallet',
    ({ status }) => status === 'eth_locked',
    ['List on Market', 'Retrieve from Wallet'],
  ],
])('the panel offers the right actions for %s', async (_, isWanted, offered) => {
  await openPanel(isWanted);
  expect(await rows()).toEqual(offered);
});

test('a card can be tokenized, sent to the wallet and retrieved', async () => {
  const { connection, card } = await openPanel(
    ({ ethStatus, status }) => ethStatus === 'none' && status === 'available',
  );
  // Lets the service complete the change it has started, then has the app load the user's items
  // again, as the rows depend on the new status. The cooldown is cleared so that the next press
  // counts.
  const finishStep = async () => {
    await connection.dev('finish');
    await settle(userItemsChanged);
    skipCooldown();
  };
  await press('Create Ethereum Token');
  await press('CONTINUE');
  await waitFor(() => expect(card.ethStatus).toBe('creating'));

  await finishStep();
  // 'Create Ethereum Token' closed the panel before opening its modal, so it has to be opened
  // again. The wallet steps leave it open, and the last step below uses the same panel.
  await showPanel(card.id);
  // Holds back the request, so that the row can be examined while the order is still running.
  // Calling `send` lets it go on.
  const send = holdNextCall('enable-trading');
  await press('Send to Ethereum Wallet');
  // The user must not be able to pay for this step twice.
  expect(screen.getByRole('button', { name: 'Send to Ethereum Wallet' })).toBeDisabled();
  await settle(send);
  // The row appears once the card has been fetched again with the status 'eth_locking'.
  await screen.findByText('Processing...');

  await finishStep();
  await press('Retrieve from Wallet');
  await waitFor(() => expect(card.status).toBe('eth_unlocking'));
});

interface ItemState {
  status: string;
  ethStatus: string;
  signatureImage?: string | null;
}

/**
 * Finds an available item of the user's. Also returns functions that open its page, and its panel, which no button
 * opens.
 */
async function findAvailable(type: 'card' | 'sticker') {
  const app = await openApp(() => undefined);
  // From here on the panel's id loads `ActionPanel`, which takes a sticker's ids as well as a
  // card's.
  registerScreens([{ id: PANEL, load: async () => ({ default: ActionPanel }) }], providers(app.store));
  const { cards, stickers } = app.connection.world.items;
  const isAvailable = ({ status, ethStatus, signatureImage }: ItemState) =>
    status === 'available' && ethStatus === 'none' && !signatureImage;
  const card = cards.of(app.user.id).find(isAvailable);
  const sticker = stickers.of(app.user.id).find(isAvailable);
  // Both items must exist, even though a test uses just one of them.
  if (!card || !sticker) throw new Error('No item is available');
  const ids = { stickerId: sticker.id, stickerTemplateId: sticker.stickerTemplateId };
  // The overlay is described by hand here, since the props are either a card's id or the two ids
  // of a sticker.
  const panel = { name: PANEL, props: type === 'card' ? { cardId: card.id } : ids, options: {} } as const;
  return {
    ...app,
    item: type === 'card' ? card : sticker,
    openItem: () => (type === 'card' ? viewCard(card.id) : viewSticker(ids)),
    openPanel: () => {
      skipCooldown();
      openOverlay(panel);
    },
  };
}

test.each([
  ['card', ['List on Market', 'Create Ethereum Token']],
  ['sticker', ['List on Market']],
] as const)('a %s can be listed on the market and removed again', async (type, offered) => {
  // Lists the item through the panel, then removes it through the panel opened on top of the
  // item's page. The second half matters because removing also closes that page.
  const { store, item, openItem, openPanel } = await findAvailable(type);
  await settle(openPanel);
  expect(await rows()).toEqual(offered);
  await press('List on Market');
  const price = await screen.findByLabelText('LIST PRICE');
  await settle(() => fireEvent.changeText(price, '5'));
  await press('LIST ON MARKET');
  await press('CONTINUE');
  await waitFor(() => expect(item.isMarketList).toBe(true));

  // Opens the item's page first, so that there is a page under the panel for the removal to close.
  await settle(openItem);
  await screen.findByRole('button', { name: 'Item Info' });
  await settle(openPanel);
  await press('Remove from Market');
  // The toasts must come in this order, with one for each of the two steps.
  await waitFor(() =>
    expect(store.getState().notifications.map(({ title }) => title)).toEqual([
      `Successfully listed ${type}`,
      'Successfully Removed',
    ]),
  );
  expect([item.isMarketList, item.status]).toEqual([false, 'available']);
  // The item's page has closed together with the panel.
  expect(screen.queryByText(ROWS)).toBeNull();
  expect(screen.queryByRole('button', { name: 'Item Info' })).toBeNull();
});
