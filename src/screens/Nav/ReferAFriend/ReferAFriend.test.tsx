/*
 * Tests the referral screen inside the running app: which bonus texts it shows when the settings
 * are incomplete, how it gets over failed loads, and what COPY writes to the clipboard.
 */
import { act, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { SET_SETTINGS } from '@/core/app/slice';
import type { AppSettings } from '@/data/records';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { showReferAFriend } from '@/routes/nav';
import { openApp, press, settle } from '@/testing/openApp';
import { getReferralsUser } from '../LeftDrawer/slice';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));

test('the default bonus applies if the settings have none, and referrals that failed to load can be reloaded', async () => {
  const { connection, store } = await openApp(() => undefined);
  // Takes `referral` out of the settings, so that the screen has to use its defaults.
  const { referral: _, ...settings } = store.getState().app.settings;
  store.dispatch(SET_SETTINGS(settings as AppSettings));
  // Two faults cover the load on opening and the one after TRY AGAIN. The load that the recovery
  // starts is the third, so it succeeds.
  await connection.dev('fault', { path: 'user/referrals', times: 2 });
  await act(async () => showReferAFriend(() => void store.dispatch(getReferralsUser())));
  expect(screen.getByText(/You Get: 15%.*They Get: 15%.*30 Days/)).toBeTruthy();
  // With only `bonusDays` set, the days change to 20 while both percentages stay at the default of
  // 15.
  const partly = { ...settings, referral: { bonusDays: 20 } } as AppSettings;
  await settle(() => store.dispatch(SET_SETTINGS(partly)));
  expect(screen.getByText(/You Get: 15%.*They Get: 15%.*20 Days/)).toBeTruthy();

  await press('TRY AGAIN');
  await screen.findByText('We couldn’t load this.');
  await settle(notifyServiceRecovered);
  expect(await screen.findByText('REFERRALS')).toBeTruthy();
  expect(screen.queryByText(/not referred any/)).toBeNull();
});

test('COPY copies the referral code, which is the username', async () => {
  await openApp(() => showReferAFriend(() => undefined));
  await press('COPY');
  expect(jest.mocked(setStringAsync).mock.calls).toEqual([['collector']]);
});
