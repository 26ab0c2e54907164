/*
 * Asks for permission to send push messages when the component that uses the hook mounts, on iOS
 * through the system and on Android through the app's own pop-up.
 */
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { logError } from '@/platform/log';
import { getPushPermissions, requestPushPermissions } from '@/platform/push';
import { storage } from '@/platform/storage';
import { openNotificationPopUp } from '@/routes/home';

/**
 * The pop-up stores this for a "No" as well, so either answer ends the asking.
 */
export const ANSWERED_KEY = 'check:NotificationPopUp';

async function askForPermission() {
  if (Platform.OS === 'ios') {
    const { alert, badge, sound } = await getPushPermissions();
    // One missing permission is enough to ask.
    if (!alert || !badge || !sound) await requestPushPermissions();
  }
  // Ask at every start until the user has answered.
  if (Platform.OS === 'android' && !(await storage.getItem(ANSWERED_KEY))) openNotificationPopUp();
}

export function usePushPermission(): void {
  useEffect(() => {
    askForPermission().catch((error) => logError("Couldn't ask for permission to send push messages", error));
  }, []);
}
