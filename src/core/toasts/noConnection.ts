import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { addNotification, clearNotification } from './slice';

/** Requests that fail within this time, in milliseconds, share one toast. */
const SHARED_TOAST_TIME = 3000;

let shownAt = Number.NEGATIVE_INFINITY;

export const notifyNoConnection = (): Thunk => (dispatch, getState) => {
  const title = t('notification_noConnection', 'No connection');
  const shown = getState().notifications.find((toast) => toast.title === title);
  if (shown && Date.now() - shownAt < SHARED_TOAST_TIME) return;
  shownAt = Date.now();
  dispatch(
    addNotification({
      type: 'error',
      title,
      subtitle: t('notification_noConnectionMessage', 'Check your connection and try again.'),
    }),
  );
  // The old toast may be about to disappear, so the new one replaces it.
  if (shown) dispatch(clearNotification(shown.id));
};

export const noResponseText = () =>
  `${t('notification_noConnection', 'No connection')}. ${t('notification_noConnectionMessage', 'Check your connection and try again.')}`;

/** Text for a second try that wasn't sent, because the first one turned out to have gone through. */
export const notRepeatedText = () =>
  t('notification_nothingNewSent', 'Your first try had already gone through, so we didn’t send it again.');

/** Text for a change that wasn't sent, because an earlier, different one turned out to have gone through. */
export const earlierChangeText = () =>
  t('notification_earlierChange', 'That was your earlier change. Please try the new one again.');

/** Text for an order that certainly wasn't processed. */
export const nothingChangedText = () =>
  t('notification_nothingChanged', 'Connection lost. Nothing has changed.');
