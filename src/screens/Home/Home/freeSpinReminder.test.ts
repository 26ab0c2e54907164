/*
 * Tests that reading the spinner time through the store also keeps the reminder up to date. The
 * scheduler is replaced by a map, so the test can look at what is scheduled at any moment.
 */
import { spins } from '@service/domains/spinner/book';
import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { getSpinnerTimeForUser } from './slice';

/** The scheduled notifications, by id. */
const mockScheduled = new Map<string, unknown>();

// Jest lifts this call above the imports, and lets the factory refer to an outer variable because
// its name starts with `mock`.
jest.mock('expo-notifications/build/NotificationScheduler', () => ({
  __esModule: true,
  default: {
    // Content and trigger are merged, so one matcher can check the title, the link and the time.
    scheduleNotificationAsync: async (id: string, content: object, trigger: object) =>
      void mockScheduled.set(id, { ...content, ...trigger }),
    cancelAllScheduledNotificationsAsync: async () => mockScheduled.clear(),
  },
}));

test('iPhones schedule a reminder for the next free spin, and remove older ones', async () => {
  const { connection, store, user } = await startSignedIn();
  const spinner = () => store.getState().screens.home.Home.spinner;
  // Waits for a new spinner object, compared by identity, because a read may bring back equal
  // values.
  const read = async () => {
    const before = spinner();
    store.dispatch(getSpinnerTimeForUser());
    await waitFor(() => expect(spinner()).not.toBe(before));
  };
  // Must vanish even though the first read schedules nothing in its place.
  mockScheduled.set('an earlier one', {});
  await read();
  // The free spin is already due, so it needs no reminder.
  expect([...mockScheduled]).toEqual([]);

  // Using up the free spin moves the next one into the future.
  spins(connection.world).turn(user.id, 1);
  await read();
  const timestamp = Date.parse(spinner().nextSpin ?? '');
  const reminder = { title: expect.any(String), data: { url: 'nuvra://csgo/2020/spinner' }, timestamp };
  await waitFor(() => expect([...mockScheduled.values()]).toEqual([expect.objectContaining(reminder)]));
});
