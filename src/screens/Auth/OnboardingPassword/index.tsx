/*
 * Asks for a new password twice and then either registers an account or sets the password of an
 * existing one. Input is checked locally first, and problems go into the same error in the store
 * as the slice's own, so one message area serves both. That error also blocks the buttons until
 * the user edits a field or the message times out. Both paths end in finish, which opens the app
 * or the email confirmation.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { fadeIn } from '@/components/ui/entrances';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { sendEvent } from '@/core/analytics/sendEvent';
import { mustConfirmEmail } from '@/core/roots';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { pop, popToRoot } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openConfirmEmail } from '@/routes/auth';
import { space } from '@/theme/scale';
import type { TextInputHandle } from '@/theme/TextInput';
import { enterApp } from '../finishSignIn';
import { AuthPage } from '../kit/AuthPage';
import { LogoDivider } from '../kit/LogoDivider';
import { PasswordRule } from '../kit/PasswordRule';
import { checkPassword, checkPasswordConfirm, newPasswordProblem } from '../kit/validation';
import { LegalLine } from './LegalLine';
import { NewsletterConsent } from './NewsletterConsent';
import { requestSignup, setError, updateOAuthPassword } from './slice';

/** Creates the account, or only sets its password if the user signed up through a provider. */
export default function OnboardingPassword({
  componentId,
  email = '',
  username,
  referral = '',
  homeId = componentId,
  isOauthSignup = false,
}: ShownScreenProps<'nuvra.auth.onboarding.onboardingPassword'>) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(({ screens }) => screens.auth.OnboardingPassword.error);
  // Includes the login request: after creating an account, the app signs in with it.
  const isLoading = useAppSelector(
    ({ screens: { auth } }) => auth.OnboardingPassword.loading + auth.Login.loading > 0,
  );
  // May be empty: when signing up by email, no user exists until the login that follows the
  // registration.
  const user = useAppSelector(({ auth }) => auth.user);
  const recaptchaKey = useAppSelector(({ auth }) => auth.recaptchaKey);
  const categoryId = useCategoryId();

  // The passwords are kept in the component rather than in the store, so they are gone once the
  // screen unmounts.
  const [password, setPassword] = useState('');
  const [passwordConfirm, setPasswordConfirm] = useState('');
  const [consent, setConsent] = useState(false);
  // Links the two fields: the first one gets it as the field that comes next.
  const confirmField = useRef<TextInputHandle>(null);

  const leave = () => pop(componentId);
  const clearError = () => dispatch(setError());
  // Editing removes the error and thereby enables the buttons again. The confirmation field does
  // the same, as a mismatch can be corrected in either one.
  const onChangePassword = (text: string) => {
    setPassword(text);
    clearError();
  };
  const onChangePasswordConfirm = (text: string) => {
    setPasswordConfirm(text);
    clearError();
  };

  const finish = () => {
    sendEvent('Onboarding Password', '');
    // This is the user from the render in which the form was submitted, not a newer one from the
    // store. After registering by email it is therefore still empty, which leads to the
    // confirmation screen. A provider's user was already there, and enters the app unless the
    // address still needs confirming.
    if (user && !mustConfirmEmail(user)) enterApp({ user });
    else openConfirmEmail(componentId);
  };

  const handleSignup = () => {
    // Runs before any request, so a mismatch such as "sunset77" and "sunset78" costs neither a
    // call nor the captcha token.
    const problem = newPasswordProblem(password, passwordConfirm);
    if (problem) {
      dispatch(setError(problem));
    } else if (isOauthSignup) {
      // The account exists already, so this path needs neither the captcha nor the email, category
      // and consent.
      dispatch(updateOAuthPassword({ newPassword: password, onSuccess: finish }));
    } else {
      const account = { email, username, referral, password, consent, categoryId, recaptchaKey };
      // Without a captcha token, go back to the sign-up form, which shows the captcha again.
      dispatch(requestSignup({ ...account, askCaptcha: leave, handleSuccess: finish }));
    }
  };

  // Disables both CONTINUE and RETURN TO HOME. The keyboard's submit key bypasses the buttons, so
  // the confirmation field checks this and isLoading itself before it submits.
  const isBlocked = Boolean(error);
  return (
    <AuthPage
      entrance={fadeIn(500, 500)}
      onBack={leave}
      title="Set Your Password"
      text="Create a password to secure your account."
    >
      <ValidationMessage message={error} handleTimeout={clearError} />
      <Rise delay={300}>
        <TextField
          purpose="newPassword"
          placeholder="Password"
          value={password}
          onChangeText={onChangePassword}
          next={confirmField}
          showSuccess={checkPassword(password)}
        />
      </Rise>
      <Rise delay={400}>
        <TextField
          ref={confirmField}
          purpose="newPassword"
          placeholder="Confirm Password"
          value={passwordConfirm}
          onChangeText={onChangePasswordConfirm}
          onSubmitEditing={() => !isBlocked && !isLoading && handleSignup()}
          showSuccess={checkPasswordConfirm(password, passwordConfirm)}
        />
        <PasswordRule />
      </Rise>
      <Rise delay={500}>
        <LogoDivider style={styles.divider} />
      </Rise>
      <Rise delay={600}>
        <NewsletterConsent isOn={consent} onToggle={() => setConsent(!consent)} />
      </Rise>
      <Rise delay={700}>
        <LegalLine />
      </Rise>
      <Rise delay={800} style={styles.buttons}>
        <PillButton
          look="primary"
          size="large"
          label="CONTINUE"
          translationKey="button_continue"
          onPress={handleSignup}
          disabled={isBlocked}
          loading={isLoading}
        />
        <PillButton
          look="outline"
          size="large"
          label="RETURN TO HOME"
          translationKey="button_return-home"
          onPress={() => popToRoot(homeId)}
          disabled={isBlocked}
        />
      </Rise>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: space.s },
  buttons: { gap: space.m, marginTop: space.xs },
});
