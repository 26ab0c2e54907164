import { spins } from '@service/domains/spinner/book';
import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { getSpinnerTimeForUser } from './slice';

/** What the phone is going to show by itself: one of each id. */
const mockScheduled = new Map<string, unknown>();

jest.mock('expo-notifications/build/NotificationScheduler', () => ({
  __esModule: true,
  default: {
    scheduleNotificationAsync: async (id: string, content: object, trigger: object) =>
      void mockScheduled.set(id, { ...content, ...trigger }),
    cancelAllScheduledNotificationsAsync: async () => mockScheduled.clear(),
  },
}));

test('an iPhone tells of the next free spin, and of no other', async () => {
  const { connection, store, user } = await startSignedIn();
  const spinner = () => store.getState().screens.home.Home.spinner;
  const read = async () => {
    const before = spinner();
    store.dispatch(getSpinnerTimeForUser());
    await waitFor(() => expect(spinner()).not.toBe(before));
  };
  mockScheduled.set('an earlier one', {});
  await read();
  // This one is due already.
  expect([...mockScheduled]).toEqual([]);

  spins(connection.world).turn(user.id, 1);
  await read();
  const timestamp = Date.parse(spinner().nextSpin ?? '');
  const reminder = { title: expect.any(String), data: { url: 'nuvra://csgo/2020/spinner' }, timestamp };
  await waitFor(() => expect([...mockScheduled.values()]).toEqual([expect.objectContaining(reminder)]));
});
