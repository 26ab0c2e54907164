import { Platform } from 'react-native';
import { setUserDeviceToken } from '@/core/session/slice';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import {
  getPushPermissions,
  type PushPermissions,
  pushRegistration,
  requestPushPermissions,
  unregisterFromPush,
} from '@/platform/push';
import { storage } from '@/platform/storage';
import { leftDrawerSlice } from './slice';

const TOKEN_KEY = 'push:deviceToken';
const PERMISSION_KEY = 'notificationPermission';

const isNothingAllowed = ({ alert, badge, sound }: PushPermissions) => !alert && !badge && !sound;

/** What the service may know of: kept until it has surely forgotten it, so that a later start can ask again. */
const keepToken = (token: string) => void storage.setItem(TOKEN_KEY, token);

/** Has the service send push messages to this phone. */
export function setDeviceToken(token: string): AppAction {
  keepToken(token);
  const fail = () => {
    // The service may have taken it all the same, even after it had forgotten it on request.
    keepToken(token);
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
      if (!(await wantsPush())) dispatch(deleteDeviceToken(token));
    },
    onError: fail,
    onNoResponse: fail,
  });
}

/** Ends that. */
export function deleteDeviceToken(token: string): AppAction {
  keepToken(token);
  return apiRequest({
    method: 'DELETE',
    url: `user/push-token/${platformName}/${encodeURIComponent(token)}`,
    onSuccess: () => async (dispatch) => {
      // Switched on again meanwhile, the phone may just have been taken off the list anew.
      if (await wantsPush()) {
        dispatch(setDeviceToken(token));
        return;
      }
      await storage.removeItem(TOKEN_KEY);
      dispatch(setUserDeviceToken());
    },
    onError: (error) => leftDrawerSlice.setError(error.response),
  });
}

/** The user's choice in the app; the system has a say of its own. */
export const wantsPush = async () => (await storage.getItem(PERMISSION_KEY)) === 'true';

/**
 * Tells the service what the user has chosen last. Each start does it again: the service may have been down, or the
 * phone may have got a new token.
 */
export const followPushChoice = (): Thunk => async (dispatch) => {
  if (await wantsPush()) {
    pushRegistration.start({ setDeviceToken: (token) => dispatch(setDeviceToken(token)) });
    return;
  }
  pushRegistration.close();
  // A phone that was never registered has nothing to end.
  const token = await storage.getItem(TOKEN_KEY);
  if (token) dispatch(deleteDeviceToken(token));
};

export const setNotifications =
  (on: boolean): Thunk =>
  async (dispatch) => {
    await storage.setItem(PERMISSION_KEY, String(on));
    dispatch(followPushChoice());
    if (Platform.OS !== 'ios') return;
    if (!on) {
      await unregisterFromPush();
    } else if (isNothingAllowed(await requestPushPermissions())) {
      // Once refused, only the system's settings can allow it again.
      await openUrl('app-settings:');
    }
  };

let isForbidden = false;

/**
 * On iPhones: gives the registration back when the user has forbidden every kind of message meanwhile, and gets a new
 * one when some are allowed again.
 */
export const followPermissions = (): Thunk => async (dispatch) => {
  const wasForbidden = isForbidden;
  try {
    isForbidden = isNothingAllowed(await getPushPermissions());
    if (isForbidden) await unregisterFromPush();
    else if (wasForbidden) dispatch(followPushChoice());
  } catch (error) {
    logError('The push permissions are unknown', error);
  }
};
