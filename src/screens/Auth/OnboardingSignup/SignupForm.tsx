/*
 * Lays out the sign-up form from the values and handlers it is given, and keeps nothing itself but
 * two field refs. The same form creates an account by email and completes one made through a
 * provider: `isSignedUp` changes the title and locks the email field, and `twitch` adds the
 * account's card and a label. Edits go out through the change handlers, and the results of the
 * checks come back as props that drive the field marks, the message and the CONTINUE button.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { TextInputHandle } from '@/theme/TextInput';
import { TranslatedText } from '@/translations/TranslatedText';
import { AuthPage } from '../kit/AuthPage';
import { authTextStyles } from '../kit/authTextStyles';
import { LogoDivider } from '../kit/LogoDivider';
import { isValidUsername } from '../kit/validation';
import { ConnectedTwitch } from './ConnectedTwitch';
import type { Signup } from './useSignup';

export function SignupForm({
  email,
  username,
  referral,
  changeEmail,
  changeUsername,
  changeReferral,
  handleSignup,
  handleGoBack,
  clearError,
  isSignedUp,
  twitch,
  loading,
  error,
  emailChecking,
  usernameChecking,
  emailAvailable,
  usernameAvailable,
}: Signup) {
  // These link the fields in order: email leads to username, and username to referral, which is
  // the last one and submits the form.
  const usernameField = useRef<TextInputHandle>(null);
  const referralField = useRef<TextInputHandle>(null);
  // Availability isn't required here, so a check that failed for lack of a connection doesn't lock
  // the user out. `loading` is a count of requests and is kept apart, because the button takes it
  // as a separate prop.
  const isBlocked = emailChecking || usernameChecking || Boolean(error);

  // `usernameAvailable` may be the result for an earlier text, so the success mark also requires
  // the current text to be valid. The keyboard's submit key bypasses the button, so the referral
  // field repeats the button's conditions before it calls `handleSignup`.
  return (
    <AuthPage
      onBack={handleGoBack}
      title={isSignedUp ? 'Complete Account' : 'Create Account'}
      hasLogo={false}
    >
      {twitch && (
        <Rise delay={250}>
          <ConnectedTwitch {...twitch} />
        </Rise>
      )}
      <ValidationMessage message={error} handleTimeout={clearError} />
      <Rise delay={300}>
        <TextField
          purpose="email"
          placeholder="Email Address"
          value={email}
          onChangeText={changeEmail}
          next={usernameField}
          disabled={isSignedUp}
          showLoading={emailChecking}
          showSuccess={emailAvailable}
        />
      </Rise>
      <Rise delay={400}>
        {twitch && (
          <TranslatedText translationKey="onboardingLabel_ChangeUsername" style={styles.label}>
            Change Username?
          </TranslatedText>
        )}
        <TextField
          ref={usernameField}
          purpose="username"
          placeholder="Username"
          maxLength={16}
          value={username}
          onChangeText={changeUsername}
          next={referralField}
          showLoading={usernameChecking}
          showSuccess={usernameAvailable && isValidUsername(username)}
        />
      </Rise>
      <Rise delay={500}>
        <LogoDivider label="Did someone tell you about Brivo?" style={styles.divider} />
      </Rise>
      <Rise delay={600}>
        <TextField
          ref={referralField}
          placeholder="Referral User (Optional)"
          value={referral}
          onChangeText={changeReferral}
          onSubmitEditing={() => !isBlocked && loading === 0 && handleSignup()}
        />
      </Rise>
      <Rise delay={200}>
        <Text style={authTextStyles.note}>
          * This is only possible to enter on this screen, so if you were referred, please be sure to enter
          their username before continuing.
        </Text>
      </Rise>
      <Rise delay={700}>
        <PillButton
          look="primary"
          size="large"
          label="CONTINUE"
          onPress={handleSignup}
          disabled={isBlocked}
          loading={loading > 0}
        />
      </Rise>
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  label: { ...texts.label, marginBottom: space.xs, marginLeft: space.page, color: colors.white },
  divider: { marginVertical: space.s },
});
