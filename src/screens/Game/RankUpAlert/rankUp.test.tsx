/*
 * Tests the rank-up alert in the running app: alerts that open together stack up and close one by
 * one, and taps left over from before don't close one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { acceptPress } from '@/platform/repeatedTaps';
import { showRankUpAlertOverlay } from '@/routes/game';
import { goBack, openApp, press, settle } from '@/testing/openApp';

test('two ranks that are reached at the same time are both celebrated', async () => {
  const { connection } = await openApp(() => {});
  // Forgets the requests of the app's start, so that the last check can only find later ones.
  connection.calls.length = 0;
  await settle(() => {
    for (const stage of ['Silver', 'Gold']) showRankUpAlertOverlay({ circuit: { badge: '', stage } });
  });
  // Gold was opened last and lies on top, so it closes first.
  await press('Continue');
  expect(screen.queryByText('Gold')).toBeNull();
  expect(screen.getByText('Silver')).toBeTruthy();
  await goBack();
  expect(screen.queryByText('Silver')).toBeNull();
  // The user's record is refetched, because it has the new rank.
  expect(connection.calls.join()).toContain('GET user/info');
});

test('repeated taps that began before the alert opened don’t close it', async () => {
  await openApp(() => {});
  const tapAt = (timestamp: number) => ({ nativeEvent: { pageX: 200, pageY: 400, timestamp } });
  // Registers a tap at the same position before the alert exists.
  acceptPress(tapAt(1000));
  await settle(() => showRankUpAlertOverlay({ circuit: { badge: '', stage: 'Gold' } }));
  const touch = (timestamp: number) =>
    settle(() => fireEvent.press(screen.getByText('Gold'), tapAt(timestamp)));
  // Only 500 ms after the first tap, so it counts as a repetition. The next comes 1500 ms later
  // and is accepted.
  await touch(1500);
  expect(screen.getByText('Gold')).toBeTruthy();
  await touch(3000);
  expect(screen.queryByText('Gold')).toBeNull();
});
