import { Platform } from 'react-native';
import { setUserDeviceToken } from '@/core/session/slice';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import {
  abandonPushPermissions,
  getPushPermissions,
  type PushPermissions,
  pushRegistration,
  requestPushPermissions,
} from '@/platform/push';
import { storage } from '@/platform/storage';
import { leftDrawerSlice } from './slice';

const TOKEN_KEY = 'push:deviceToken';
const PERMISSION_KEY = 'notificationPermission';

const isNothingAllowed = ({ alert, badge, sound }: PushPermissions) => !alert && !badge && !sound;

/** Has the service send push messages to this phone. */
export function setDeviceToken(token: string): AppAction {
  storage.setItem(TOKEN_KEY, token).catch((error) => logError('The push token was not stored', error));
  const fail = () => {
    logError('Failed to post device token to API for push notifications.');
    return undefined;
  };
  return apiRequest({
    method: 'POST',
    url: 'user/push-token',
    body: JSON.stringify({ type: platformName, token }),
    onSuccess: () => async (dispatch) => {
      dispatch(setUserDeviceToken(token));
      // Switched off again before the service had got this far, it would still send them.
      if (!(await wantsPush())) dispatch(deleteDeviceToken());
    },
    onError: fail,
    onNoAnswer: fail,
  });
}

/** Ends that. A phone that was never registered has nothing to end. */
export const deleteDeviceToken = (): Thunk => async (dispatch, getState) => {
  const token = getState().auth.deviceToken ?? (await storage.getItem(TOKEN_KEY));
  await storage.removeItem(TOKEN_KEY);
  if (!token) return;
  dispatch(
    apiRequest({
      method: 'DELETE',
      url: `user/push-token/${platformName}/${encodeURIComponent(token)}`,
      // Switched on again meanwhile, the phone may just have been taken off the list anew.
      onSuccess: () => async (then) =>
        then((await wantsPush()) ? setDeviceToken(token) : setUserDeviceToken(undefined)),
      onError: (error) => leftDrawerSlice.setError(error.response),
    }),
  );
};

/** The user's choice in the app; the system has a say of its own. */
export const wantsPush = async () => (await storage.getItem(PERMISSION_KEY)) === 'true';

export const setNotifications =
  (on: boolean): Thunk =>
  async (dispatch) => {
    await storage.setItem(PERMISSION_KEY, String(on));
    if (on) {
      pushRegistration.start({ setDeviceToken: (token) => dispatch(setDeviceToken(token)) });
      // Once refused, only the system's settings can allow it again.
      if (Platform.OS === 'ios' && isNothingAllowed(await requestPushPermissions()))
        await openUrl('app-settings:');
    } else {
      pushRegistration.close();
      dispatch(deleteDeviceToken());
      if (Platform.OS === 'ios') await abandonPushPermissions();
    }
  };

/** On iPhones: gives the registration back when the user has forbidden every kind of message meanwhile. */
export async function abandonForbiddenPush(): Promise<void> {
  if (isNothingAllowed(await getPushPermissions())) await abandonPushPermissions();
}
