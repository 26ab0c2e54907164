/*
 * Follows links in the running app while other screens are open or a response is late, and checks
 * which screen ends up on top.
 */
import { waitFor } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { pop, selectTab } from '@/navigation/navigator';
import { openGlobalLeaderboard } from '@/routes/leaderboard';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, settle, shownScreen } from '@/testing/openApp';
import { openDeeplink } from './middleware';

test('a link to a tab closes the screens that were left open there', async () => {
  const { store } = await openApp(() => selectTab(MAIN_TABS, 'TradingTab'));
  await settle(() => openGlobalLeaderboard(MAIN_TABS));
  await settle(() => selectTab(MAIN_TABS, 'HomeTab'));
  await settle(() => store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/trades' })));
  expect(shownScreen().name).toBe('nuvra.trade.screens.home');
});

test.each([
  ['opens above the battles', 'SelectPVECircuit', () => undefined],
  ['doesn’t open if the user has left the battles', 'Home', () => pop(shownScreen().key)],
])('a linked circuit that loads slowly %s', async (_, name, goOn) => {
  const { store } = await openApp(() => undefined);
  // Must come before the link, which sends this request at once.
  const respond = holdNextAnswer('ultimate-team/circuits/1');
  await settle(() => store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/game/pve/circuit/1' })));
  expect(shownScreen().name).toBe('nuvra.screens.game.PVEBattles');
  await settle(goOn);
  respond();
  // Gives the answer time to open a screen. Without this pause, the second case would pass at
  // once, because 'Home' is already shown before the answer arrives.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await waitFor(() => expect(shownScreen().name).toBe(`nuvra.screens.game.${name}`));
});
