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
import { authTexts } from '../kit/authTexts';
import { Confirmed } from './Confirmed';
import { Messages } from './Messages';
import { sendVerifyEmail, verifyEmail } from './slice';

/** The two pictures of the good news, one after the other. */
const CONFIRMED = 2000;
const FINISHED = 3000;

const CODE_LENGTH = 6;

/** Where a user whose email address isn't confirmed yet enters the code that was mailed there. */
export default function OnboardingConfirmEmail({
  componentId,
  shouldResend = false,
}: ShownScreenProps<'nuvra.auth.onboarding.confirmEmail'>) {
  const dispatch = useAppDispatch();
  const email = useAppSelector((state) => state.auth.user?.email ?? '');
  const loading = useAppSelector((state) => state.screens.auth.OnboardingConfirmEmail.loading > 0);
  const [code, setCode] = useState('');
  const [stage, setStage] = useState<'form' | 'confirmed' | 'finished'>('form');

  const sendCode = () => dispatch(sendVerifyEmail(email));

  useEffect(() => {
    if (shouldResend) sendCode();
    sendEvent('Onboarding Onboarding Verification');
  }, []);

  const confirm = () => {
    if (loading || code.length < CODE_LENGTH) return;
    dispatch(
      verifyEmail(code, (answer) => {
        setStage('confirmed');
        sendEvent('Onboarding Onboarding Account Verified');
        setTimeout(() => setStage('finished'), CONFIRMED);
        setTimeout(() => enterApp(answer), CONFIRMED + FINISHED);
      }),
    );
  };

  if (stage !== 'form') return <Confirmed isFinished={stage === 'finished'} />;
  return (
    <AuthPage
      // As the root it has nowhere to go back to but the start.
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
        <TranslatedText translationKey="onboardingLabel_ThisWillBeYourCode" style={authTexts.note}>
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
      {/* Elsewhere it lies above the welcome screen, which has one. */}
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
