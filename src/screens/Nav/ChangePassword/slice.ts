import { changePasswordFrom } from '@/core/session/changePasswordFrom';
import { askThrough, mayBeDone } from '@/core/slices/ask';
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
  /** New passwords of earlier tries whose answer was lost: one of them may be the account's by now. */
  couldNotLoadText?: string[];
  /** Whether the form, which shows a refusal, has been closed meanwhile. */
  hasLeft?: () => boolean;
  handleSuccess?: () => void;
  handleNoAnswer?: () => void;
}

export const changePassword =
  ({ oldPassword, newPassword, couldNotLoadText = [], ...form }: Change): Thunk =>
  async (dispatch) => {
    const ask = askThrough(changePasswordSlice, dispatch);
    const passwords = [...couldNotLoadText, oldPassword];
    const first = await changePasswordFrom(passwords, newPassword, ask);
    const reply = mayBeDone(first)
      ? await changePasswordFrom([newPassword, ...passwords], newPassword, ask)
      : first;
    if ('data' in reply) {
      form.handleSuccess?.();
      dispatch(addNotification({ type: 'success', ...changed() }));
    } else if ('lost' in reply || mayBeDone(reply)) {
      form.handleNoAnswer?.();
      // Not as the screen's error, which would block the button until something else is typed.
      dispatch(addNotification({ type: 'error', ...notKnown() }));
    } else if (form.hasLeft?.()) {
      const title = t('notification_passwordNotChanged', 'The password was not changed');
      dispatch(addNotification({ type: 'error', title, subtitle: reply.refusal }));
    } else dispatch(changePasswordSlice.setError(reply.refusal));
  };

const changed = () => ({
  title: t('notification_changedPasswordSuccessfully', 'Changed password successfully!'),
  // The key's name is a slip, but the translations have it.
  subtitle: t(
    'notification_youHaveSuccessfullyUpdatedAvatar',
    'You have successfully updated your password.',
  ),
});

const notKnown = () => ({
  title: t('label_connectionLost', 'Connection lost.'),
  subtitle: t('notification_passwordMayHold', 'Your new password may already work. Try again to be sure.'),
});
