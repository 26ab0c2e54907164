import { notifyNoConnection } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

declare module '@/core/state' {
  interface ScreenStates {
    'nav/ChangePassword': ScreenSlice;
  }
}

export const changePasswordSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/ChangePassword',
  initialState,
  showsError: true,
  reducers: {},
});

interface Change {
  oldPassword: string;
  newPassword: string;
  /** New passwords of earlier tries whose answer was lost: one of them may be the account's by now. */
  unanswered?: string[];
  /** Whether the form, which shows a refusal, has been closed meanwhile. */
  hasLeft?: () => boolean;
  handleSuccess?: () => void;
  handleNoAnswer?: () => void;
}

export const changePassword = ({ oldPassword, newPassword, unanswered = [], ...form }: Change): AppAction =>
  changePasswordSlice.request({
    method: 'PATCH',
    url: 'user/password',
    body: JSON.stringify({ oldPassword, newPassword }),
    onSuccess: () => {
      form.handleSuccess?.();
      return addNotification({
        type: 'success',
        title: t('notification_changedPasswordSuccessfully', 'Changed password successfully!'),
        // The key's name is a slip, but the translations have it.
        subtitle: t(
          'notification_youHaveSuccessfullyUpdatedAvatar',
          'You have successfully updated your password.',
        ),
      });
    },
    onError: ({ response }) => {
      const [perhaps, ...others] = unanswered;
      if (perhaps !== undefined) {
        return changePassword({ ...form, oldPassword: perhaps, newPassword, unanswered: others });
      }
      if (!form.hasLeft?.()) return changePasswordSlice.setError(response);
      return addNotification({
        type: 'error',
        title: t('notification_passwordNotChanged', 'The password was not changed'),
        subtitle: response,
      });
    },
    // Not as the screen's error, which would block the button until something else is typed.
    onNoAnswer: () => {
      form.handleNoAnswer?.();
      return notifyNoConnection();
    },
  });
