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

/** Saves a push token that the service may have. If deleting it there fails, a later start of the app can try again. */
const saveToken = (token: string) => void storage.setItem(TOKEN_KEY, token);

export function setDeviceToken(token: string): AppAction {
  saveToken(token);
  const fail = () => {
    // The request failed, but the service may still have added the push token. The app needs its own copy to delete it
    // there later. Another request may have removed that copy, so save it again.
    saveToken(token);
    logError('Failed to post device token to API for push notifications.');
    return undefined;
  };
  return apiRequest({
    method: 'POST',
    url: 'user/push-token',
    body: JSON.stringify({ type: platformName, token }),
    onSuccess: () => async (dispatch) => {
      dispatch(setUserDeviceToken(token));
      // The user may have turned push messages off again during the request.
      if (!(await wantsPush())) dispatch(deleteDeviceToken(token));
    },
    onError: fail,
    onNoResponse: fail,
  });
}

export function deleteDeviceToken(token: string): AppAction {
  saveToken(token);
  return apiRequest({
    method: 'DELETE',
    url: `user/push-token/${platformName}/${encodeURIComponent(token)}`,
    onSuccess: () => async (dispatch) => {
      // If the user has turned push messages on again, this request may have deleted the new registration.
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

/** Whether the user has turned push messages on in the app. The phone's own permission is separate. */
export const wantsPush = async () => (await storage.getItem(PERMISSION_KEY)) === 'true';

/** Also called at startup: the last attempt may have failed, or the phone may have a new push token. */
export const syncPushChoice = (): Thunk => async (dispatch) => {
  if (await wantsPush()) {
    pushRegistration.start({ setDeviceToken: (token) => dispatch(setDeviceToken(token)) });
    return;
  }
  pushRegistration.close();
  // Without a saved push token, the phone isn't registered.
  const token = await storage.getItem(TOKEN_KEY);
  if (token) dispatch(deleteDeviceToken(token));
};

export const setNotifications =
  (on: boolean): Thunk =>
  async (dispatch) => {
    await storage.setItem(PERMISSION_KEY, String(on));
    dispatch(syncPushChoice());
    if (Platform.OS !== 'ios') return;
    if (!on) {
      await unregisterFromPush();
    } else if (isNothingAllowed(await requestPushPermissions())) {
      // After the user has refused once, only the phone's settings can allow push messages.
      await openUrl('app-settings:');
    }
  };

let isForbidden = false;

/**
 * For iPhones: unregisters from push messages if the phone's settings forbid all kinds of them. Once some are allowed,
 * registers again if the user has turned them on.
 */
export const syncPushPermissions = (): Thunk => async (dispatch) => {
  const wasForbidden = isForbidden;
  try {
    isForbidden = isNothingAllowed(await getPushPermissions());
    if (isForbidden) await unregisterFromPush();
    else if (wasForbidden) dispatch(syncPushChoice());
  } catch (error) {
    logError("Couldn't check the push permissions", error);
  }
};
