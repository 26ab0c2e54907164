import { useEffect } from 'react';
import { Platform } from 'react-native';
import { logError } from '@/platform/log';
import { getPushPermissions, requestPushPermissions } from '@/platform/push';
import { storage } from '@/platform/storage';
import { openNotificationPopUp } from '@/routes/home';

export const ANSWERED_KEY = 'check:NotificationPopUp';

async function askForPermission() {
  if (Platform.OS === 'ios') {
    const { alert, badge, sound } = await getPushPermissions();
    if (!alert || !badge || !sound) await requestPushPermissions();
  }
  // Only until it has been answered; a browser gets no messages and isn't asked.
  if (Platform.OS === 'android' && !(await storage.getItem(ANSWERED_KEY))) openNotificationPopUp();
}

/** Asks whether the user wants push messages: on iOS the system does, on Android the app itself. */
export function usePushPermission(): void {
  useEffect(() => {
    askForPermission().catch((error) => logError('Nobody was asked about push messages', error));
  }, []);
}
