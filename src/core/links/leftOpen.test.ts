import { MAIN_TABS } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { openGlobalLeaderboard } from '@/routes/leaderboard';
import { openApp, settle, shownScreen } from '@/testing/openApp';
import { openDeeplink } from './middleware';

test('a link to a tab shows its first page, whatever has been left open there', async () => {
  const { store } = await openApp(() => selectTab(MAIN_TABS, 'TradingTab'));
  await settle(() => openGlobalLeaderboard(MAIN_TABS));
  await settle(() => selectTab(MAIN_TABS, 'HomeTab'));
  await settle(() => store.dispatch(openDeeplink({ url: 'nuvra://csgo/2022/trades' })));
  expect(shownScreen().name).toBe('nuvra.trade.screens.home');
});
