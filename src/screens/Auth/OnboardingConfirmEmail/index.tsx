/*
 * Lets the user enter the emailed code, and opens the app once the service accepts it. The form
 * dispatches the slice's actions and Messages shows their outcome, while a local stage replaces
 * the form with the success animations. With shouldResend, the screen acts as the first one of the
 * app: it requests a code on opening, offers GO BACK instead of the back button, and shows toasts
 * itself.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CodeInput } from '@/components/ui/CodeInput';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { sendEvent } from '@/core/analytics/sendEvent';
import { showWelcome } from '@/core/roots';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { NotificationTrigger } from '@/core/toasts/NotificationTrigger';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { enterApp } from '../finishSignIn';
import { AuthPage } from '../kit/AuthPage';
import { authTextStyles } from '../kit/authTextStyles';
import { Confirmed } from './Confirmed';
import { Messages } from './Messages';
import { sendVerifyEmail, verifyEmail } from './slice';

/** How long the two success animations are shown, in milliseconds. */
const CONFIRMED_DURATION = 2000;
const FINISHED_DURATION = 3000;

/**
 * Used by both the check in confirm and the disabled state of the button, so that they agree. The
 * texts that say "6-digit" don't follow this number and must be changed with it.
 */
const CODE_LENGTH = 6;

export default function OnboardingConfirmEmail({
  componentId,
  shouldResend = false,
}: ShownScreenProps<'nuvra.auth.onboarding.confirmEmail'>) {
  const dispatch = useAppDispatch();
  // Falls back to an empty string without a user. The address is needed only for the text of the
  // message.
  const email = useAppSelector((state) => state.auth.user?.email ?? '');
  const loading = useAppSelector((state) => state.screens.auth.OnboardingConfirmEmail.loading > 0);
  const [code, setCode] = useState('');
  // Moves one way, from form to confirmed to finished. Nothing sets it back.
  const [stage, setStage] = useState<'form' | 'confirmed' | 'finished'>('form');

  // Not always a new email: the action first asks whether the address is already confirmed, and in
  // that case opens the app directly, without the animations.
  const sendCode = () => dispatch(sendVerifyEmail(email));

  // The empty dependency list ties this to the opening of the screen. sendCode is a new function
  // on each render, so listing it would request a code again after every keystroke.
  useEffect(() => {
    if (shouldResend) sendCode();
    sendEvent('Onboarding Onboarding Verification');
  }, []);

  const confirm = () => {
    // The keyboard's submit key calls this directly and bypasses the disabled button, so the same
    // conditions are needed here. A code of 5 characters does nothing, one of 6 is sent unless a
    // request is still running.
    if (loading || code.length < CODE_LENGTH) return;
    dispatch(
      verifyEmail(code, (response) => {
        // Both timers count from this moment: the second animation starts after 2000 ms, and the
        // app opens after 2000 + 3000 = 5000 ms. The second delay must therefore include the
        // first, or the finished animation would be cut short.
        setStage('confirmed');
        sendEvent('Onboarding Onboarding Account Verified');
        setTimeout(() => setStage('finished'), CONFIRMED_DURATION);
        setTimeout(() => enterApp(response), CONFIRMED_DURATION + FINISHED_DURATION);
      }),
    );
  };

  // Takes away the whole form, so the code can't be submitted again while the timers run.
  if (stage !== 'form') return <Confirmed isFinished={stage === 'finished'} />;
  return (
    <AuthPage
      // If this is the first screen, the user can't go back. A button leads to the welcome screen instead.
      onBack={shouldResend ? undefined : () => pop(componentId)}
      title="Confirm Email"
      text="We sent an email to make sure you own it. Please check your inbox and enter 6-digit security code below to finish setting up Brivo account."
    >
      <Messages />
      <Rise delay={300} style={styles.code}>
        <CodeInput
          accessibilityLabel={t('onboardingLabel_ThisWillBeYourCode', 'This will be your 6-digit code')}
          keyboardType="default"
          onChange={setCode}
          onSubmitEditing={confirm}
        />
        <TranslatedText translationKey="onboardingLabel_ThisWillBeYourCode" style={authTextStyles.note}>
          This will be your 6-digit code
        </TranslatedText>
      </Rise>
      <Rise delay={400}>
        <PillButton
          look="primary"
          size="large"
          label="CONTINUE"
          disabled={code.length < CODE_LENGTH}
          loading={loading}
          onPress={confirm}
        />
      </Rise>
      <Rise delay={500}>
        <DebouncedButton disabled={loading} onPress={sendCode} style={[styles.link, loading && styles.busy]}>
          <TranslatedText translationKey="button_ResendCode" multiline style={styles.resend}>
            Resend Verification Code
          </TranslatedText>
        </DebouncedButton>
      </Rise>
      {shouldResend && (
        <Rise delay={600}>
          <DebouncedButton onPress={showWelcome} style={styles.link}>
            <TranslatedText translationKey="button_GoBack" style={styles.goBack}>
              GO BACK
            </TranslatedText>
          </DebouncedButton>
        </Rise>
      )}
      {/* Shows toasts if this is the first screen. Otherwise, the welcome screen below does that. */}
      {shouldResend && <NotificationTrigger />}
    </AuthPage>
  );
}

const styles = StyleSheet.create({
  code: { gap: space.m, marginVertical: space.s },
  link: { alignSelf: 'center', padding: space.s },
  busy: { opacity: 0.6 },
  resend: { color: colors.white, fontSize: 14, lineHeight: 18, textAlign: 'center' },
  goBack: { fontSize: 14, lineHeight: 18 },
});
