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
])(
  'with prices of %j and balances of %j, the user pays %s',
  ([deruduvi, silvercoins], [nuvcoins, silver], paid) => {
    const cost = chooseUpgradeCost({ deruduvi, silvercoins }, { deruduvi: nuvcoins, silvercoins: silver });
    expect(cost ? `${cost.price} ${cost.costType}` : 'nothing').toBe(paid);
  },
);

/** Opens the dialog for one of the user's cards, with the given level. */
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
  ['a success', undefined, true, undefined],
  ['a lost response', { kind: 'lose' }, true, undefined],
  ['a refusal', { kind: 'refuse', error: 'Not now.' }, false, /^Not now\.$/],
])('after %s, the level was paid for once or not at all', async (_, fault, isPaid, toast) => {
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

  // The dialog is still open for another try.
  skipCooldown();
  await press('UPGRADE');
  await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  expect([card.level, before - coins()]).toEqual([3, 480]);
});

test('a purchase with a lost response is recognized, even if the card still has its old level', async () => {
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
  ['the dialog closes', false],
  ['a toast says so if the dialog has been reopened for the next level', true],
])('when a purchase turns out to have gone through, %s', async (_, isReopened) => {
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
  // The next level has a price now, but the user hasn't asked for it.
  card.status = 'available';
  if (isReopened) {
    await press('CANCEL');
    await settle(() => viewUpgradeCardModal(card.id));
  }
  await settle(notifyServiceRecovered);
  if (isReopened) {
    await waitFor(() => expect(toasts()).toContain('Your card is now being upgraded to level 3!'));
  } else await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
  expect([card.level, before - coins()]).toEqual([3, 480]);
});

test('the dialog explains why there is no price if the card was upgraded on another phone', async () => {
  const { card } = await openDialog(2);
  await screen.findByText('480');
  await press('CANCEL');
  Object.assign(card, { level: 3, status: 'leveling' });
  await settle(() => viewUpgradeCardModal(card.id));
  await screen.findByText(/still leveling up/);
});

test('a price that failed to load can be retried', async () => {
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

test('the video of a new level closes by itself, and then a toast names the level', async () => {
  const { card, toasts } = await openDialog(2);
  await press('CANCEL');
  const timer = jest.spyOn(globalThis, 'setTimeout');
  const video = screenOf('nuvra.screens.collection.UpgradeCardAnimation', { cardId: card.id, level: 3 });
  await settle(() => openOverlay(video));
  const [end] = timer.mock.calls.find(([, time]) => time === 5000) ?? [];
  timer.mockRestore();
  const isShown = () => overlays.get().some(({ instance }) => instance.name === video.name);
  expect(isShown()).toBe(true);
  await settle(() => end?.());
  expect(toasts()).toEqual(['Your card is now being upgraded to level 3!']);
  expect(isShown()).toBe(false);
});

test('the dialog says so if the card has the highest level', async () => {
  await openDialog(5);
  await screen.findByText('This card is at max level.');
  expect(screen.getByRole('button', { name: 'UPGRADE' })).toBeDisabled();
});
