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

/** What the user lets notifications do. */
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

/** Android's name for what the user can silence; `app.config.ts` has it for messages that name none. */
const CHANNEL = 'default';

async function askPermissions(): Promise<NotificationPermissionsStatus> {
  // Without a channel Android doesn't ask.
  if (Platform.OS === 'android')
    await setNotificationChannelAsync(CHANNEL, { name: 'Nuvra', importance: AndroidImportance.HIGH });
  return requestPermissionsAsync();
}

/** Shows the system's question, once; later it answers what was chosen. */
export const requestPushPermissions = async () => permissions(await askPermissions());

let abandoning: Promise<unknown> = Promise.resolve();

/** Gives the registration for push messages back to the system. */
export function abandonPushPermissions(): Promise<void> {
  const done = unregisterForNotificationsAsync();
  abandoning = done.catch(() => undefined);
  return done;
}

let stopListening: (() => void) | undefined;

/** Gets this phone's address for push messages. */
export const pushRegistration = {
  /** The callback receives every token that the phone reports, never on an emulator. */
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
      // While Android gives the last registration back, a new one would go with it.
      .then(() => abandoning)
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

/** The press that started the app may be told twice: as the last one and as a new one. */
function openNotification({ notification }: NotificationResponse): void {
  if (notification.date === lastPressed) return;
  lastPressed = notification.date;
  const { content, trigger } = notification.request;
  // An iPhone leaves what the service sent in the message as it came.
  const sent = trigger && 'type' in trigger && trigger.type === 'push' ? trigger.payload : undefined;
  openLink({ ...sent, ...content.data });
}

const BACKGROUND_TASK = 'push-message';

/**
 * Opens the link of a message that arrives while the app is in the background, and of a notification
 * that is pressed. The entry calls it before anything else, because the system may start the app for a
 * message alone.
 */
export function handlePushMessages(): void {
  // The open app tells its news itself.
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
  /** Opened when the notification is pressed. */
  url: string;
  date: Date;
}

/** A notification that the phone shows by itself. One with the same id is replaced. */
export async function scheduleNotification({ id, title, url, date }: ScheduledNotification): Promise<void> {
  await scheduleNotificationAsync({
    identifier: id,
    content: { title, data: { url } },
    trigger: { type: SchedulableTriggerInputTypes.DATE, date, channelId: CHANNEL },
  });
}

export const cancelScheduledNotifications = () => cancelAllScheduledNotificationsAsync();
