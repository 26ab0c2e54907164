/*
 * Starts the app's Home data while neither requests nor the socket get through, then restores the
 * connection and expects everything to load. After the restore the test dispatches nothing itself,
 * so the recovery has to come from the app.
 */
import { waitFor } from '@testing-library/react-native';
import { fromScreens } from '@/core/fromScreens';
import { setTransport, transport } from '@/platform/http';
import { liveSocket } from '@/platform/liveSocket';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchEventsOfThisMonth } from './ContentCalendar/slice';
import { preloadHomeData, reloadHomeData } from './shared';

afterEach(() => liveSocket.close());

test('data that couldn’t load at the start loads once the service is back', async () => {
  const { store, jwt } = await startSignedIn();

  // Kept so that the working connection can be put back later in the test.
  const { fetch, openSocket } = transport;
  const unreachable = () => Promise.reject(new TypeError('Network request failed'));
  setTransport(unreachable, () => {
    const socket = { close: () => undefined } as WebSocket;
    // Closing is put off to a timer because the caller can set `onclose` only after it has
    // received the socket.
    setTimeout(() => socket.onclose?.({} as CloseEvent), 0);
    return socket;
  });
  const shown = () => store.getState().screens.home;
  fromScreens.reloadHomeData = reloadHomeData;
  store.dispatch(preloadHomeData({ jwt }));
  store.dispatch(fetchEventsOfThisMonth());
  // The counter is back at 0 once the failed requests have ended, so the check below doesn't pass
  // merely because they are still running.
  await waitFor(() => expect(store.getState().screens.home.Home.loading).toBe(0));
  expect(shown().Home.spinDetails.id).toBeUndefined();

  setTransport(fetch, openSocket);
  await waitFor(() => expect(shown().ContentCalendar.events).not.toEqual([]));
  await waitFor(() =>
    expect(shown().Home).toMatchObject({
      spinDetails: { id: 1 },
      spinner: { totalLeft: 1 },
      spinHistory: { spins: expect.any(Array) },
    }),
  );
});
