import type { PushPermissions, ScheduledNotification } from './push';

/* The browser gets no push messages: everything is allowed and nothing arrives. */

const ALLOWED: PushPermissions = { alert: true, badge: true, sound: true };

export const getPushPermissions = async () => ALLOWED;
export const requestPushPermissions = async () => ALLOWED;
export async function abandonPushPermissions(): Promise<void> {}

export const pushRegistration = {
  start(_: { setDeviceToken: (token: string) => void }): void {},
  close(): void {},
};

export function handlePushMessages(): void {}

export async function scheduleNotification(_: ScheduledNotification): Promise<void> {}
export async function cancelScheduledNotifications(): Promise<void> {}
