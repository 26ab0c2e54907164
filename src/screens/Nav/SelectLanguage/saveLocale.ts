import { notifyNoConnection } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { changeTabs } from '@/core/roots';
import { fetchFreshJWT } from '@/core/session/operations';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { storage } from '@/platform/storage';
import { i18n, loadLanguage } from '@/translations/i18n';
import { t } from '@/translations/t';

/** Shows the whole app in another language, now and at the next start. */
const switchTo =
  (code: string, done: () => void): Thunk =>
  async (dispatch, getState) => {
    // Its texts come first: what is drawn without them would stay in English.
    if (!(await loadLanguage(code))) {
      dispatch(notifyNoConnection());
      return;
    }
    const isNew = i18n.language !== code;
    void storage.setItem('user:language', code);
    await i18n.changeLanguage(code);
    done();
    // Screens remember their texts, so they all begin anew.
    const { auth, app } = getState();
    if (isNew && auth.user) changeTabs(auth.user, { categoryId: app.category });
    // The service reads the language from the token.
    dispatch(fetchFreshJWT());
  };

/** Makes a language the account's, and then the app's. */
export const saveLocale = (code: string, callback: () => void = () => {}): AppAction =>
  apiRequest({
    method: 'PATCH',
    url: 'user/info',
    body: JSON.stringify({ locale: code }),
    onSuccess: () => switchTo(code, callback),
    onError: ({ response }) => {
      callback();
      return addNotification({
        type: 'error',
        title: t('notification_languageNotChanged', 'The language was not changed'),
        subtitle: response,
      });
    },
  });
