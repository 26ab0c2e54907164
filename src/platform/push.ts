import { isDevice } from 'expo-device';
import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  cancelAllScheduledNotificationsAsync,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationPermissionsStatus,
  type NotificationResponse,
  type NotificationTaskPayload,
  registerTaskAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import { logError } from './log';
import { openWebPage } from './webPages';

export interface PushPermissions {
  alert: boolean;
  badge: boolean;
  sound: boolean;
}

function permissions({ granted, ios }: NotificationPermissionsStatus): PushPermissions {
  return {
    alert: ios?.allowsAlert ?? granted,
    badge: ios?.allowsBadge ?? granted,
    sound: ios?.allowsSound ?? granted,
  };
}

export const getPushPermissions = async () => permissions(await getPermissionsAsync());

/** Id of the Android notification channel. `app.config.ts` sets the same one for push messages without a channel. */
const CHANNEL = 'default';

async function askPermissions(): Promise<NotificationPermissionsStatus> {
  // Android doesn't show its permission dialog before the app has a channel.
  if (Platform.OS === 'android')
    await setNotificationChannelAsync(CHANNEL, { name: 'Nuvra', importance: AndroidImportance.HIGH });
  return requestPermissionsAsync();
}

/** Shows the phone's permission dialog, if the phone still allows that, and returns what the user has chosen. */
export const requestPushPermissions = async () => permissions(await askPermissions());

let unregistering: Promise<unknown> = Promise.resolve();

export function unregisterFromPush(): Promise<void> {
  const done = unregisterForNotificationsAsync();
  unregistering = done.catch(() => undefined);
  return done;
}

let stopListening: (() => void) | undefined;

export const pushRegistration = {
  /** Does nothing on emulators. */
  start({ setDeviceToken }: { setDeviceToken: (token: string) => void }): void {
    if (!isDevice) return;
    stopListening?.();
    let last: string | undefined;
    const report = (token: unknown) => {
      if (typeof token !== 'string' || token === '' || token === last) return;
      last = token;
      setDeviceToken(token);
    };
    const subscription = addPushTokenListener(({ data }) => report(data));
    let isListening = true;
    stopListening = () => {
      isListening = false;
      subscription.remove();
    };
    askPermissions()
      // If Android is still unregistering the phone, it would remove a new registration too.
      .then(() => unregistering)
      .then(getDevicePushTokenAsync)
      .then(({ data }) => {
        if (isListening) report(data);
      })
      .catch((error) => logError('No registration for push messages', error));
  },

  close(): void {
    stopListening?.();
    stopListening = undefined;
  },
};

function openLink(data: Record<string, unknown> | undefined | null): void {
  const url = data?.url;
  if (typeof url === 'string' && url !== '') openWebPage(url);
}

let lastPressed: number | undefined;

/** Ignores repeated calls: the phone may report the same press twice. */
function openNotification({ notification }: NotificationResponse): void {
  if (notification.date === lastPressed) return;
  lastPressed = notification.date;
  const { content, trigger } = notification.request;
  // On iPhones, the data that the service sent is in the trigger's payload.
  const sent = trigger && 'type' in trigger && trigger.type === 'push' ? trigger.payload : undefined;
  openLink({ ...sent, ...content.data });
}

const BACKGROUND_TASK = 'push-message';

/**
 * Opens the link of a notification when the user presses it, and on Android also the link of a message that arrives in
 * the background. Call this first when the app starts, because Android may start the app just to deliver a message.
 */
export function handlePushMessages(): void {
  // Don't show notifications while the app is open: it shows the same news itself.
  setNotificationHandler(null);
  const pressed = getLastNotificationResponse();
  if (pressed) openNotification(pressed);
  clearLastNotificationResponse();
  addNotificationResponseReceivedListener(openNotification);

  if (Platform.OS !== 'android') return;
  defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data: message }) => {
    const isPress = 'actionIdentifier' in message;
    if (!isPress && AppState.currentState !== 'active') openLink(message.data);
  });
  registerTaskAsync(BACKGROUND_TASK).catch((error) => logError('No messages in the background', error));
}

export interface ScheduledNotification {
  id: string;
  title: string;
  /** Opened when the user presses the notification. */
  url: string;
  date: Date;
}

/** Replaces a scheduled notification with the same id. */
export async function scheduleNotification({ id, title, url, date }: ScheduledNotification): Promise<void> {
  await scheduleNotificationAsync({
    identifier: id,
    content: { title, data: { url } },
    trigger: { type: SchedulableTriggerInputTypes.DATE, date, channelId: CHANNEL },
  });
}

export const cancelScheduledNotifications = () => cancelAllScheduledNotificationsAsync();
