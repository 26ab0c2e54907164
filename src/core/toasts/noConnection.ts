import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { addNotification, clearNotification } from './slice';

/** For so many milliseconds one notice speaks for all requests. Whoever tries again later gets a new one. */
const SPEAKS_FOR_ALL = 3000;

let saidAt = Number.NEGATIVE_INFINITY;

export const notifyNoConnection = (): Thunk => (dispatch, getState) => {
  const title = t('notification_noConnection', 'No connection');
  const shown = getState().notifications.find((toast) => toast.title === title);
  if (shown && Date.now() - saidAt < SPEAKS_FOR_ALL) return;
  saidAt = Date.now();
  dispatch(
    addNotification({
      type: 'error',
      title,
      subtitle: t('notification_noConnectionMessage', 'Check your connection and try again.'),
    }),
  );
  // It may be about to leave.
  if (shown) dispatch(clearNotification(shown.id));
};

/** For the place of a screen's own errors: the request got no answer, and the next may. */
export const noResponseText = () =>
  `${t('notification_noConnection', 'No connection')}. ${t('notification_noConnectionMessage', 'Check your connection and try again.')}`;

/** For a press that has found the last order of the same thing. */
export const notRepeatedText = () =>
  t('notification_nothingNewSent', 'That was your earlier try. We didn’t repeat it.');

/** For an order that got no answer, and of which nothing is to be seen. */
export const nothingChangedText = () =>
  t('notification_nothingChanged', 'Connection lost. Nothing has changed.');
