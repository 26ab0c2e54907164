import { screen } from '@testing-library/react-native';
import { showRankUpAlertOverlay } from '@/routes/game';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

test('of two ranks that are reached at once both are celebrated', async () => {
  const { connection } = await openApp(() => {});
  connection.calls.length = 0;
  await settle(() => {
    for (const stage of ['Silver', 'Gold']) showRankUpAlertOverlay({ circuit: { badge: '', stage } });
  });
  await press('Continue');
  expect(screen.queryByText('Gold')).toBeNull();
  expect(screen.getByText('Silver')).toBeTruthy();
  skipCooldown();
  await press('Continue');
  expect(screen.queryByText('Silver')).toBeNull();
  // The user's own record has the new rank.
  expect(connection.calls.join()).toContain('GET user/info');
});
