import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { addNotification } from './slice';

/** Says so once, however many requests got no answer: a notice that still waits or shows speaks for all. */
export const notifyNoConnection = (): Thunk => (dispatch, getState) => {
  const { notifications } = getState();
  const title = t('notification_noConnection', 'No connection');
  if (notifications.some((notice) => notice.title === title)) return;
  dispatch(
    addNotification({
      type: 'error',
      title,
      subtitle: t('notification_noConnectionMessage', 'Check your connection and try again.'),
    }),
  );
};

/** For the place of a screen's own errors: the request got no answer, and the next may. */
export const noAnswerText = () =>
  `${t('notification_noConnection', 'No connection')}. ${t('notification_noConnectionMessage', 'Check your connection and try again.')}`;
