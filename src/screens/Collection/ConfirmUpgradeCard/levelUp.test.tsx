import { screen, waitFor } from '@testing-library/react-native';
import { userItemsChanged } from '@/data/queryHooks';
import { screen as screenOf } from '@/navigation/navigator';
import { openOverlay } from '@/navigation/open';
import { overlays } from '@/navigation/overlays';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { viewUpgradeCardModal } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { chooseUpgradeCost } from './chooseUpgradeCost';

test.each<
  [costs: [nuvcoins?: number, silver?: number], funds: [nuvcoins?: number, silver?: number], paid: string]
>([
  [[150], [0, 0], '150 deruduvi'],
  [[undefined, 900], [0, 0], '900 silvercoins'],
  [[150, 900], [150, 899], '150 deruduvi'],
  [[150, 900], [149, 899], '900 silvercoins'],
  [[150, 900], [900, 900], '900 silvercoins'],
  [[150, 900], [900], '900 silvercoins'],
  [[150, 900], [undefined, 0], '900 silvercoins'],
  [[0, 0], [900, 900], 'nothing'],
  [[], [900, 900], 'nothing'],
])('a price of %j with balances of %j: %s', ([deruduvi, silvercoins], [nuvcoins, silver], paid) => {
  const cost = chooseUpgradeCost({ deruduvi, silvercoins }, { deruduvi: nuvcoins, silvercoins: silver });
  expect(cost ? `${cost.price} ${cost.costType}` : 'nothing').toBe(paid);
});

/** The dialog for a card of the user's that has this level. */
async function openDialog(level: number) {
  const { connection, store, user } = await openApp(() => undefined);
  const { items, catalogue, funds } = connection.world;
  const card = items.cards
    .of(user.id)
    .find(
      (one) =>
        one.level === level && one.status === 'available' && catalogue.cardTemplate(one.cardTemplateId).level,
    );
  if (!card) throw new Error(`No card of level ${level}`);
  await settle(() => viewUpgradeCardModal(card.id));
  return {
    connection,
    card,
    coins: () => funds.of(user.id).silvercoins,
    shownCoins: () => store.getState().auth.funds?.silvercoins,
    toasts: () => store.getState().notifications.map(({ subtitle }) => subtitle),
  };
}

const UPGRADE = 'cards/upgrade-level';

test.each<[what: string, fault: object | undefined, isPaid: boolean, toast: RegExp | undefined]>([
  ['a level', undefined, true, undefined],
  ['a lost answer', { kind: 'lose' }, true, undefined],
  ['a refusal', { kind: 'refuse', error: 'Not now.' }, false, /^Not now\.$/],
])('%s is paid for once or not at all', async (_, fault, isPaid, toast) => {
  const { connection, card, coins, shownCoins, toasts } = await openDialog(2);
  if (fault) await connection.dev('fault', { path: UPGRADE, times: 1, ...fault });
  const before = coins();

  await screen.findByText('480');
  await press('UPGRADE');
  if (isPaid) await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  else await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast ?? /-/)]));
  expect([card.level, before - coins()]).toEqual(isPaid ? [3, 480] : [2, 0]);
  await waitFor(() => expect(shownCoins()).toBe(coins()));
  expect(connection.calls.filter((call) => call.includes(UPGRADE))).toHaveLength(1);
  if (isPaid) return expect(toasts()).toEqual([]);

  // The dialog is still there for another try.
  skipCooldown();
  await press('UPGRADE');
  await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  expect([card.level, before - coins()]).toEqual([3, 480]);
});

test('a level whose answer was lost has been paid for, even while the card still shows the old one', async () => {
  const { connection, card, coins, toasts } = await openDialog(2);
  const before = coins();
  await connection.dev('fault', { path: UPGRADE, kind: 'lose', times: 1 });
  Object.defineProperty(card, 'level', { enumerable: true, get: () => 2, set: () => undefined });
  await screen.findByText('480');
  await press('UPGRADE');
  await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  expect([before - coins(), toasts()]).toEqual([480, []]);
});

test.each([
  ['closes', false],
  ['is no longer the one that is asked by then, so a notice tells', true],
])('a question whose level was bought unseen %s', async (_, isAskedAnew) => {
  const { connection, card, coins, toasts } = await openDialog(2);
  const before = coins();
  await screen.findByText('480');
  await connection.dev('fault', { path: UPGRADE, kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'cards/*', kind: 'drop' });
  await press('UPGRADE');
  await waitFor(() => expect(toasts()).toEqual(['It may still go through. We’ll let you know.']));
  await screen.findByText('We couldn’t load this.');
  expect(screen.getByRole('button', { name: 'UPGRADE' })).toBeDisabled();

  await connection.dev('clear-faults');
  // The next level has its price by now, and nobody wants it yet.
  card.status = 'available';
  if (isAskedAnew) {
    await press('CANCEL');
    await settle(() => viewUpgradeCardModal(card.id));
  }
  await settle(notifyServiceRecovered);
  if (isAskedAnew) {
    await waitFor(() => expect(toasts()).toContain('Your card is now being upgraded to level 3!'));
  } else await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  expect([card.level, before - coins()]).toEqual([3, 480]);
});

test('a card that has risen on another phone meanwhile tells why there is no price', async () => {
  const { card } = await openDialog(2);
  await screen.findByText('480');
  await press('CANCEL');
  Object.assign(card, { level: 3, status: 'leveling' });
  await settle(() => viewUpgradeCardModal(card.id));
  await screen.findByText(/still under way/);
});

test('a price that could not be loaded can be asked for again', async () => {
  const { connection, card } = await openDialog(2);
  await screen.findByText('480');
  await press('CANCEL');
  await connection.dev('fault', { path: `cards/${card.id}/upgrade-level-costs` });
  await settle(userItemsChanged);
  await settle(() => viewUpgradeCardModal(card.id));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('480');
});

test('the film of a new level closes by itself, and then the level is told', async () => {
  const { card, toasts } = await openDialog(2);
  await press('CANCEL');
  const timer = jest.spyOn(globalThis, 'setTimeout');
  const film = screenOf('nuvra.screens.collection.UpgradeCardAnimation', { cardId: card.id, level: 3 });
  await settle(() => openOverlay(film));
  const [end] = timer.mock.calls.find(([, time]) => time === 5000) ?? [];
  timer.mockRestore();
  const isShown = () => overlays.get().some(({ instance }) => instance.name === film.name);
  expect(isShown()).toBe(true);
  await settle(() => end?.());
  expect(toasts()).toEqual(['Your card is now being upgraded to level 3!']);
  expect(isShown()).toBe(false);
});

test('a card of the highest level says so', async () => {
  await openDialog(5);
  await screen.findByText('This card is at max level.');
  expect(screen.getByRole('button', { name: 'UPGRADE' })).toBeDisabled();
});
