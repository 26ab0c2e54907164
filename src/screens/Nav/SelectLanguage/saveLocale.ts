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

/** The screen with the list of languages. */
interface Picker {
  isOpen: () => boolean;
  close: () => void;
  /** Lets the user try again. */
  onNoResponse: () => void;
}

let choices = 0;
/** Number of the latest choice that the service has accepted. Earlier choices that it accepts later are ignored. */
let taken = 0;

const switchTo =
  (code: string, choice: number, { isOpen, close, onNoResponse }: Picker): Thunk =>
  async (dispatch, getState) => {
    if (choice < taken) return;
    taken = choice;
    const { endedSessions } = getState().auth;
    const isOutdated = () => taken !== choice || getState().auth.endedSessions !== endedSessions;
    // Load the texts first: what renders without them stays in English.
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
    // Components memoize their texts, so rebuild all screens.
    if (isNew) changeTabs(auth.user, { categoryId: app.category });
    // The session token may contain the language. Renew it even if the app already uses this language: an earlier
    // renewal may have failed, or another phone may have changed the account's language.
    dispatch(fetchFreshJWT());
  };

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
        title: t('notification_languageNotChanged', 'Your language wasn’t changed'),
        subtitle: response,
      });
    },
    onNoResponse: () => {
      picker.onNoResponse();
      return notifyNoConnection();
    },
  });
}
