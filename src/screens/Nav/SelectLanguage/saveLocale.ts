import { notifyNoConnection } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { changeTabs } from '@/core/roots';
import { fetchFreshJWT } from '@/core/session/operations';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { storage } from '@/platform/storage';
import { i18n, loadLanguage } from '@/translations/i18n';
import { t } from '@/translations/t';

/** The latest choice: the texts of an earlier one may come after its own. */
let chosen: string | undefined;

/** Shows the whole app in another language, now and at the next start. */
const switchTo =
  (code: string, done: () => void): Thunk =>
  async (dispatch, getState) => {
    chosen = code;
    // Its texts come first: what is drawn without them would stay in English.
    const isLoaded = await loadLanguage(code);
    const { auth, app } = getState();
    if (chosen !== code || !auth.user) return;
    if (!isLoaded) {
      dispatch(notifyNoConnection());
      return;
    }
    const isNew = i18n.language !== code;
    void storage.setItem('user:language', code);
    await i18n.changeLanguage(code);
    done();
    // Screens remember their texts, so they all begin anew.
    if (isNew) changeTabs(auth.user, { categoryId: app.category });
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
