import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import { LOGOUT, login } from '@/core/session/slice';

export interface NotificationItem {
  id: string;
  title?: string;
  subtitle?: string;
  type: 'notice' | 'success' | 'error';
  /** Opened by the operating system when the notice is pressed. */
  link?: string;
  /** Stays until it is pressed. */
  sticky?: boolean;
}

const ADD_NOTIFICATION = createAction<NotificationItem>('nuvra.notification');
const CLEAR_NOTIFICATION = createAction<string>('nuvra.notification.clear');

/** Whoever wants to take the notice away again gives it an `id`. */
export const addNotification = (fields: Partial<NotificationItem>) =>
  ADD_NOTIFICATION({ id: nanoid(), type: 'notice', ...fields });

export const clearNotification = CLEAR_NOTIFICATION;

/** Waiting and shown notices, oldest first. */
export const notificationsReducer = createReducer<NotificationItem[]>([], (builder) => {
  builder
    .addCase(ADD_NOTIFICATION, (items, { payload }) => [...items, payload])
    .addCase(CLEAR_NOTIFICATION, (items, { payload }) => items.filter(({ id }) => id !== payload))
    .addCase(LOGOUT, () => [])
    // The Home tab would begin with what kept an earlier try from signing in.
    .addCase(login, () => []);
});
