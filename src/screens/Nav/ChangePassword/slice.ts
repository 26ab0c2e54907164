import { changePasswordFrom } from '@/core/session/changePasswordFrom';
import { askThrough, mayHaveSucceeded } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { addNotification } from '@/core/toasts/slice';
import type { Thunk } from '@/network/types';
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
  /** New passwords from earlier tries whose outcome is unknown: the account may have one of them now. */
  unconfirmedPasswords?: string[];
  /** Whether the user has closed the form. If so, a toast says why the password wasn't changed. */
  hasLeft?: () => boolean;
  handleSuccess?: () => void;
  handleNoResponse?: () => void;
}

export const changePassword =
  ({ oldPassword, newPassword, unconfirmedPasswords = [], ...form }: Change): Thunk =>
  async (dispatch) => {
    const ask = askThrough(changePasswordSlice, dispatch);
    const passwords = [...unconfirmedPasswords, oldPassword];
    const first = await changePasswordFrom(passwords, newPassword, ask);
    const reply = mayHaveSucceeded(first)
      ? await changePasswordFrom([newPassword, ...passwords], newPassword, ask)
      : first;
    if ('data' in reply) {
      form.handleSuccess?.();
      dispatch(addNotification({ type: 'success', ...changed() }));
    } else if ('lost' in reply || mayHaveSucceeded(reply)) {
      form.handleNoResponse?.();
      // Show a toast: an error in the form would disable the button until the user types something else.
      dispatch(addNotification({ type: 'error', ...notKnown() }));
    } else if (form.hasLeft?.()) {
      const title = t('notification_passwordNotChanged', 'Your password wasn’t changed');
      dispatch(addNotification({ type: 'error', title, subtitle: reply.refusal }));
    } else dispatch(changePasswordSlice.setError(reply.refusal));
  };

const changed = () => ({
  title: t('notification_changedPasswordSuccessfully', 'Changed password successfully!'),
  // The translation key says "avatar" by mistake. Keep it, because the translations use it.
  subtitle: t(
    'notification_youHaveSuccessfullyUpdatedAvatar',
    'You have successfully updated your password.',
  ),
});

const notKnown = () => ({
  title: t('label_connectionLost', 'Connection lost.'),
  subtitle: t('notification_passwordMayHold', 'Your new password may already work. Try again to be sure.'),
});
