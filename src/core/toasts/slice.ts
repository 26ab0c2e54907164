import { createAction, createReducer, nanoid } from '@reduxjs/toolkit';
import { LOGOUT, login } from '@/core/session/slice';

export interface NotificationItem {
  id: string;
  title?: string;
  subtitle?: string;
  type: 'notice' | 'success' | 'error';
  /** URL that opens when the user presses the toast. */
  link?: string;
  sticky?: boolean;
}

const ADD_NOTIFICATION = createAction<NotificationItem>('nuvra.notification');
const CLEAR_NOTIFICATION = createAction<string>('nuvra.notification.clear');

/** To remove the toast with `clearNotification`, pass an `id`. */
export const addNotification = (fields: Partial<NotificationItem>) =>
  ADD_NOTIFICATION({ id: nanoid(), type: 'notice', ...fields });

export const clearNotification = CLEAR_NOTIFICATION;

/** The current toasts, oldest first. */
export const notificationsReducer = createReducer<NotificationItem[]>([], (builder) => {
  builder
    .addCase(ADD_NOTIFICATION, (items, { payload }) => [...items, payload])
    .addCase(CLEAR_NOTIFICATION, (items, { payload }) => items.filter(({ id }) => id !== payload))
    .addCase(LOGOUT, () => [])
    // Drop the errors of failed sign-ins, or they would show on the Home tab.
    .addCase(login, () => []);
});
