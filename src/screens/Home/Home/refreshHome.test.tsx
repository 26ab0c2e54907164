import { act, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { liveSocket } from '@/platform/liveSocket';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { homeSection } from '../section';
import { preloadHomeData, reloadHomeData } from '../shared';
import { useFreshHome } from './refreshHome';

afterEach(() => {
  liveSocket.close();
  jest.useRealTimers();
});

test.each(['refuse', 'drop'])('what a start missed comes when Home is shown: %s', async (kind) => {
  const { connection, store, jwt } = await startSignedIn();
  const show = () => homeSection.screens.Home?.onScreenVisibility?.(store.dispatch, store.getState);
  const shown = () => {
    const { home, funds, game } = store.getState().screens;
    return [
      home.Home.spinner.nextSpin !== undefined,
      home.ContentCalendar.events.length > 0,
      funds.Home.funds.length > 0,
      game.PVPChallenges.activeChallenges.items !== undefined,
    ];
  };
  fromScreens.reloadHomeData = reloadHomeData;
  const paths = ['spinner/user', 'calendar/*', 'iaps', 'ultimate-team/*'];
  for (const path of paths) await connection.dev('fault', { path, kind });
  store.dispatch(preloadHomeData({ jwt }));
  await waitFor(() => expect(store.getState().app.hasMissed).toBe(true));
  await waitFor(() => expect(store.getState().screens.game.PVPChallenges.loading).toBe(0));
  expect(shown()).toEqual([false, false, false, false]);

  await connection.dev('clear-faults');
  show();
  await waitFor(() => expect(shown()).toEqual([true, true, true, true]));
  await waitFor(() => expect(store.getState().app.loading).toBe(0));

  // Nothing is missing any more.
  connection.calls.length = 0;
  show();
  expect(connection.calls).toEqual([]);
});

function Home() {
  useFreshHome();
  return null;
}

test('the events of the month come anew with the app, and when a month begins', async () => {
  jest.useFakeTimers({ now: Date.parse('2026-02-28T23:50:00Z'), advanceTimers: true });
  let change: (state: 'active' | 'background') => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove: () => undefined } as never;
  });
  const { connection, store } = await startSignedIn();
  renderScreen(<Home />, store);
  const months = () => connection.calls.filter((call) => call.startsWith('GET calendar'));

  act(() => {
    change('background');
    change('active');
  });
  await waitFor(() => expect(months()).toEqual(['GET calendar/2026/2?categoryId=1']));
  await act(() => jest.advanceTimersByTimeAsync(15 * 60_000));
  expect(months()).toEqual(['GET calendar/2026/2?categoryId=1', 'GET calendar/2026/3?categoryId=1']);
});
