/*
 * Takes an email address, requests a code for it and opens the next step when that succeeds. The
 * address is local state, while `loading` and `error` come from the store. `request` either stores
 * a validation problem as the error or dispatches the thunk with `openNextStep` as its success
 * callback.
 */
import { useState } from 'react';
import { riseIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openResetPassword } from '@/routes/auth';
import { AuthPage } from '../kit/AuthPage';
import { emailProblem } from '../kit/validation';
import { requestResetPasswordSlice, sendResetPassword } from './slice';

const { setError } = requestResetPasswordSlice;

export default function RequestResetPassword({
  componentId,
  loginComponentId,
  email: typed = '',
}: ShownScreenProps<'nuvra.packs.screens.RequestResetPassword'>) {
  const dispatch = useAppDispatch();
  const { loading, error } = useAppSelector((state) => state.screens.auth.RequestResetPassword);
  const [email, setEmail] = useState(typed);

  const isMounted = useIsMounted();
  // The response can arrive after the user has gone back. Without the check, it would then open
  // the next step on top of another screen.
  const openNextStep = () => {
    if (isMounted()) openResetPassword(email, loginComponentId);
  };

  const request = () => {
    // The button and the keyboard's submit key both end up here. The count lives in the store, so
    // it can also be above 0 because of a request from an instance that has since closed.
    if (loading > 0) return;
    const problem = emailProblem(email);
    dispatch(problem ? setError(problem) : sendResetPassword(email, openNextStep));
  };

  return (
    <AuthPage
      entrance={riseIn(500)}
      onBack={() => pop(componentId)}
      title="Forgot Password"
      text="Please enter your registered email address to receive a confirmation code."
    >
      <ValidationMessage message={error} />
      <Rise delay={300}>
        <TextField
          purpose="account"
          placeholder="Email"
          value={email}
          onChangeText={setEmail}
          onSubmitEditing={request}
          // Don't let the user change the address while the code is being sent: the next step would use the old one.
          disabled={loading > 0}
        />
      </Rise>
      <Rise delay={400}>
        <PillButton
          look="primary"
          size="large"
          label="REQUEST PASSWORD RESET"
          loading={loading > 0}
          onPress={request}
        />
      </Rise>
    </AuthPage>
  );
}
