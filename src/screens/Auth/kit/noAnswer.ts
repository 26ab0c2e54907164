import { t } from '@/translations/t';

/** For the place of a form's errors: the request got no answer, and the same press may work next time. */
export const noAnswerText = () =>
  `${t('notification_noConnection', 'No connection')}. ${t('notification_noConnectionMessage', 'Check your connection and try again.')}`;
