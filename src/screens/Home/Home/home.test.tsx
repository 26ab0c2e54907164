import { act, waitFor } from '@testing-library/react-native';
import { AppState, Linking, Platform } from 'react-native';
import { openDeeplink } from '@/core/links/middleware';
import type { AppStore } from '@/core/store';
import { storage } from '@/platform/storage';
import { openNotificationPopUp } from '@/routes/home';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedOut } from '@/testing/startSignedOut';
import { homeSlice } from './slice';
import { useLinks } from './useLinks';
import { usePushPermission } from './usePushPermission';
import { useTokenRefresh } from './useTokenRefresh';

jest.mock('@/routes/home', () => ({
  ...jest.requireActual('@/routes/home'),
  openNotificationPopUp: jest.fn(),
}));
jest.mock('@/core/links/middleware', () => {
  const actual = jest.requireActual('@/core/links/middleware');
  return { ...actual, openDeeplink: jest.fn(() => ({ type: 'FOLLOWED' })) };
});
jest.mock('@/core/session/operations', () => ({
  ...jest.requireActual('@/core/session/operations'),
  fetchFreshJWT: () => ({ type: 'RENEWED' }),
}));

let store: AppStore;
beforeEach(async () => {
  jest.clearAllMocks();
  ({ store } = await startSignedOut());
});

function Links() {
  useLinks();
  return null;
}

test('the link that opened the app is followed once, also when the tabs are built anew', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('nuvra://csgo/2020/spinner');
  for (const _ of ['after the start', 'after a category switch']) {
    const { unmount } = renderScreen(<Links />, store);
    await act(async () => {});
    unmount();
  }
  expect(jest.mocked(openDeeplink).mock.calls).toEqual([[{ url: 'nuvra://csgo/2020/spinner' }]]);
});

function Refresh() {
  useTokenRefresh();
  return null;
}

test('only a return to the front renews the session, and only while the screen is there', () => {
  let change: (state: 'active' | 'inactive' | 'background') => void = () => undefined;
  const remove = jest.fn();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove } as never;
  });
  AppState.currentState = 'active';
  const renewals = jest.spyOn(store, 'dispatch');
  const { unmount } = renderScreen(<Refresh />, store);
  for (const state of ['inactive', 'active', 'background', 'inactive', 'active', 'active'] as const)
    change(state);
  expect(renewals.mock.calls).toEqual([[{ type: 'RENEWED' }], [{ type: 'RENEWED' }]]);
  unmount();
  expect(remove).toHaveBeenCalled();
});

function Permission() {
  usePushPermission();
  return null;
}

test('Android asks about push messages until there is an answer', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  renderScreen(<Permission />, store);
  await waitFor(() => expect(openNotificationPopUp).toHaveBeenCalledTimes(1));
  await storage.setItem('check:NotificationPopUp', 'true');
  renderScreen(<Permission />, store);
  await act(async () => {});
  expect(openNotificationPopUp).toHaveBeenCalledTimes(1);
  platform.restore();
});

test('the counter that the splash screen waits for never falls below zero', () => {
  const loading = () => store.getState().screens.home.Home.loading;
  store.dispatch({ type: `${homeSlice.name}/CHANGE_LOADING`, payload: -1 });
  store.dispatch({ type: `${homeSlice.name}/CHANGE_LOADING`, payload: 1 });
  expect(loading()).toBe(1);
  store.dispatch({ type: `${homeSlice.name}/CHANGE_LOADING`, payload: -1 });
  expect(loading()).toBe(0);
});
