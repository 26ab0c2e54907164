import { changeTabs } from '@/core/roots';
import { fetchFreshJWT } from '@/core/session/operations';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { whenNothingIsOpen } from '@/navigation/navigator';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { storage } from '@/platform/storage';
import { i18n, loadLanguage } from '@/translations/i18n';
import { t } from '@/translations/t';

/** Where the language was chosen. */
interface Picker {
  /** False once the user has left it, for something that nobody may take away. */
  isOpen: () => boolean;
  close: () => void;
  /** No answer has come, so it can be tried again. */
  onNoResponse: () => void;
}

let choices = 0;
/** The latest choice that the service has taken: the answer to an earlier one, or its texts, may come after its own. */
let taken = 0;

/** Shows the whole app in another language, now and at the next start. */
const switchTo =
  (code: string, choice: number, { isOpen, close, onNoResponse }: Picker): Thunk =>
  async (dispatch, getState) => {
    if (choice < taken) return;
    taken = choice;
    const { endedSessions } = getState().auth;
    const isOutdated = () => taken !== choice || getState().auth.endedSessions !== endedSessions;
    // Its texts come first: what is drawn without them would stay in English.
    const isLoaded = await loadLanguage(code);
    if (isOutdated()) return;
    if (!isLoaded) {
      dispatch(notifyNoConnection());
      onNoResponse();
      return;
    }
    void storage.setItem('user:language', code);
    if (!isOpen()) await whenNothingIsOpen();
    const { auth, app } = getState();
    if (isOutdated() || !auth.user) return;
    const isNew = i18n.language !== code;
    await i18n.changeLanguage(code);
    if (isOpen()) close();
    // Screens remember their texts, so they all begin anew.
    if (isNew) changeTabs(auth.user, { categoryId: app.category });
    // The service reads the language from the token.
    dispatch(fetchFreshJWT());
  };

/** Makes a language the account's, and then the app's. */
export function saveLocale(code: string, picker: Picker): AppAction {
  const choice = ++choices;
  return apiRequest({
    method: 'PATCH',
    url: 'user/info',
    body: JSON.stringify({ locale: code }),
    onSuccess: () => switchTo(code, choice, picker),
    onError: ({ response }) => {
      if (picker.isOpen()) picker.close();
      return addNotification({
        type: 'error',
        title: t('notification_languageNotChanged', 'The language was not changed'),
        subtitle: response,
      });
    },
    onNoResponse: () => {
      picker.onNoResponse();
      return notifyNoConnection();
    },
  });
}
