/*
 * Runs the token steps in the whole app against a simulated service, and checks both sides: the
 * service's own records and what the user sees. `findCard` opens the app and picks a card in the
 * state that a test needs. The steps are started through the screens or dispatched directly, and
 * the card object is then read again for its new status.
 */
import { screen, waitFor } from '@testing-library/react-native';
import type { Card } from '@/data/records';
import { screen as screenOf } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openTokenize } from '@/routes/blockchain';
import { viewCard } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { disableTrading, enableTrading } from './tokenSteps';

/**
 * Returns the simulated service's own card object, so a test sees later changes to it without
 * fetching. Throws when the user owns no matching card, so that a test can't pass on missing data.
 */
async function findCard(isWanted: (card: Card) => boolean) {
  const app = await openApp(() => undefined);
  const { items, funds } = app.connection.world;
  const card = items.cards.of(app.user.id).find(isWanted);
  if (!card) throw new Error('No such card');
  return {
    ...app,
    card,
    // A function, because the balance must be read anew after the payment.
    coins: () => funds.of(app.user.id).deruduvi,
    toasts: () => app.store.getState().notifications.map(({ title, subtitle }) => `${title} ${subtitle}`),
  };
}

/**
 * A card with no token that is free to be changed.
 */
const isPlain = ({ ethStatus, status }: Card) => ethStatus === 'none' && status === 'available';

test('turning a card into a token costs coins, and the card shows it right away', async () => {
  const { connection, card, coins, toasts } = await findCard(isPlain);
  // Taken before the order, so that the difference below is exactly what the step cost.
  const before = coins();
  await settle(() => viewCard(card.id));
  await settle(() => openTokenize(card));
  await screen.findByText('TOKENIZING AN ITEM CANNOT BE REVERSED');
  screen.getByText('1500');
  await press('CONTINUE');
  await screen.findByText('TOKENIZING IN PROGRESS');
  expect([card.ethStatus, before - coins()]).toEqual(['creating', 1500]);
  expect(toasts()).toEqual([expect.stringMatching(/^Tokenization successfully started\./)]);
  // One request in all: the order must not be sent, and paid for, twice.
  expect(connection.calls.filter((call) => call.includes('ethereum'))).toHaveLength(1);
});

// Each row gives the status that the card starts with and the one that it has as soon as the
// service accepts the order, such as 'available' and then 'eth_locking'.
test.each([
  ['to the wallet', enableTrading, 'available', 'eth_locking', /enabled for trading/],
  ['back from the wallet', disableTrading, 'eth_locked', 'eth_unlocking', /disabled for trading/],
])('a token can be moved %s', async (_, step, from, to, toast) => {
  const { store, card, toasts } = await findCard(
    ({ ethStatus, status }) => ethStatus === 'created' && status === from,
  );
  await settle(() => store.dispatch(step(card)));
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(card.status).toBe(to);
  // The step fetches the card again when it is done, so the app's copy must match the service's.
  expect(store.getState().screens.collection.ViewCard.cardimg?.status).toBe(to);
});

// Both screens show 700, because both directions read the same `tradeCost` setting.
test.each([
  ['nuvra.blockchain.screens.WalletSend', 'Send this item to any ERC-721 compatible wallet'],
  ['nuvra.blockchain.screens.WalletTake', 'Send this item back to Nuvra'],
] as const)('%s shows the price, and asks for confirmation', async (id, title) => {
  const handleConfirm = jest.fn();
  const open = () => settle(() => openModal(screenOf(id, { handleConfirm })));
  await openApp(open);
  await screen.findByText(title);
  screen.getByText('700');
  await press('Cancel');
  expect(handleConfirm).not.toHaveBeenCalled();
  // Cancel has closed the modal, so it must be opened again before CONTINUE can be pressed. The
  // mock keeps its count across both rounds, so one call in total means that Cancel added none.
  await open();
  await press('CONTINUE');
  expect(handleConfirm).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(screen.queryByText(title)).toBeNull());
});

test('if a step is refused, a toast says why', async () => {
  const { store, card, toasts } = await findCard(isPlain);
  // A plain card has no token to send. Its status stays 'available', for which `isTaken` is false,
  // so the check after the refusal finds the step not done and the failure is reported.
  await settle(() => store.dispatch(enableTrading(card)));
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Request failed\. This card can’t/)]));
});
