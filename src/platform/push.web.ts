import type { PushPermissions, ScheduledNotification } from './push';

/* Browsers get no push messages. All permissions count as granted, so that the app doesn't ask for them. */

const ALLOWED: PushPermissions = { alert: true, badge: true, sound: true };

export const getPushPermissions = async () => ALLOWED;
export const requestPushPermissions = async () => ALLOWED;
export async function unregisterFromPush(): Promise<void> {}

export const pushRegistration = {
  start(_: { setDeviceToken: (token: string) => void }): void {},
  close(): void {},
};

export function handlePushMessages(): void {}

export async function scheduleNotification(_: ScheduledNotification): Promise<void> {}
export async function cancelScheduledNotifications(): Promise<void> {}
