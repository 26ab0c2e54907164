import { fireEvent, screen } from '@testing-library/react-native';
import { acceptPress } from '@/platform/repeatedTaps';
import { showRankUpAlertOverlay } from '@/routes/game';
import { goBack, openApp, press, settle } from '@/testing/openApp';

test('of two ranks that are reached at once both are celebrated', async () => {
  const { connection } = await openApp(() => {});
  connection.calls.length = 0;
  await settle(() => {
    for (const stage of ['Silver', 'Gold']) showRankUpAlertOverlay({ circuit: { badge: '', stage } });
  });
  await press('Continue');
  expect(screen.queryByText('Gold')).toBeNull();
  expect(screen.getByText('Silver')).toBeTruthy();
  await goBack();
  expect(screen.queryByText('Silver')).toBeNull();
  // The user's own record has the new rank.
  expect(connection.calls.join()).toContain('GET user/info');
});

test('whoever is tapping when it comes gets to see it', async () => {
  await openApp(() => {});
  const tapAt = (timestamp: number) => ({ nativeEvent: { pageX: 200, pageY: 400, timestamp } });
  acceptPress(tapAt(1000));
  await settle(() => showRankUpAlertOverlay({ circuit: { badge: '', stage: 'Gold' } }));
  const touch = (timestamp: number) =>
    settle(() => fireEvent.press(screen.getByText('Gold'), tapAt(timestamp)));
  await touch(1500);
  expect(screen.getByText('Gold')).toBeTruthy();
  await touch(3000);
  expect(screen.queryByText('Gold')).toBeNull();
});
