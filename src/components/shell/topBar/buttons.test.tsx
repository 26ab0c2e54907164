import { screen, waitFor } from '@testing-library/react-native';
import { screen as layout } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { leaveEmpty, openApp, press, shownScreen } from '@/testing/openApp';

test.each([
  ['nuvra.nav.screens.AchievementsDrawerButton', 'Quests', 'nuvra.screens.achievements.Home'],
  ['nuvra.nav.screens.AlertButton', 'Alerts', 'nuvra.nav.screens.AlertsDrawer'],
  ['nuvra.nav.screens.CraftingButton', 'Crafting', 'nuvra.crafting.screens.Home'],
  ['nuvra.nav.screens.TradeButton', 'Trades', 'nuvra.trade.screens.home'],
  ['nuvra.nav.screens.UserSearchButton', 'User Search', 'nuvra.nav.screens.Search'],
] as const)('the button %s, labeled "%s", opens %s', async (button, label, target) => {
  await openApp(() => openModal(layout(button)));
  leaveEmpty(target);
  await press(label);
  await waitFor(() => expect(shownScreen().name).toBe(target));
});

test('the menu button closes an open modal and opens the menu', async () => {
  await openApp(() => openModal(layout('nuvra.nav.screens.MenuButton')));
  expect(screen.queryByRole('button', { name: 'Sign Out' })).toBeNull();
  await press('Menu');
  await screen.findByRole('button', { name: 'Sign Out' });
});
