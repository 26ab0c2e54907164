import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { hasAppleSignIn } from '@/platform/appleSignIn';
import { showPrivacyPolicy } from '@/platform/webPages';
import { openRequestResetPassword, openTwitchLogin, openTwoFactorLogin, openZuqLogin } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { TextInputHandle } from '@/theme/TextInput';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { AuthFrame } from '../kit/AuthFrame';
import { authTextStyles } from '../kit/authTextStyles';
import { LogoDivider } from '../kit/LogoDivider';
import { AppleSignInButton } from '../Welcome/AppleSignInButton';
import { getOAuthUrl } from '../Welcome/slice';
import { OfflineBanner } from './OfflineBanner';
import { loginSlice, requestLogin } from './slice';

const { clearError } = loginSlice;

export default function LoginForm({ componentId }: ShownScreenProps<'nuvra.auth.login'>) {
  const dispatch = useAppDispatch();
  const loading = useAppSelector((state) => state.screens.auth.Login.loading > 0);
  const validationMessage = useAppSelector((state) => state.screens.auth.Login.validationMessage);
  const twitchLoading = useAppSelector((state) => state.screens.auth.Welcome.twitchLoading);
  const zuqLoading = useAppSelector((state) => state.screens.auth.Welcome.zuqLoading);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInputHandle>(null);
  const isMounted = useIsMounted();
  const appleDelay = hasAppleSignIn ? 100 : 0;

  const handleLogin = () => {
    if (loading) return;
    const handleError = () => {
      if (isMounted()) openTwoFactorLogin(email, password);
    };
    dispatch(requestLogin({ email, password, handleError }));
  };

  const resetPassword = () => {
    // After the reset, the user returns to this form and needs an empty field for the new password.
    setPassword('');
    openRequestResetPassword(componentId, email);
  };

  return (
    <AuthFrame onBack={() => pop(componentId)} banner={<OfflineBanner />}>
      <Rise duration={300} delay={500}>
        <Text role="heading" style={authTextStyles.title}>
          Login to your Account
        </Text>
      </Rise>
      <ValidationMessage message={validationMessage} handleTimeout={() => dispatch(clearError())} />
      <Rise duration={300} delay={600}>
        <TextField
          purpose="account"
          placeholder={t('label_emailAddress', 'Email Address')}
          value={email}
          onChangeText={setEmail}
          next={passwordField}
        />
      </Rise>
      <Rise duration={300} delay={700}>
        <TextField
          ref={passwordField}
          purpose="password"
          placeholder={t('label_password', 'Password')}
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={handleLogin}
        />
      </Rise>
      <Rise duration={300} delay={800}>
        <PillButton
          look="primary"
          size="large"
          label="CONTINUE"
          translationKey="button_continue"
          loading={loading}
          onPress={handleLogin}
        />
      </Rise>
      <Rise duration={300} delay={900} style={styles.divider}>
        <LogoDivider />
      </Rise>
      {hasAppleSignIn && (
        <Rise duration={300} delay={1000}>
          <AppleSignInButton componentId={componentId} style={styles.apple} />
        </Rise>
      )}
      <Rise duration={300} delay={1000 + appleDelay}>
        <PillButton
          look="twitch"
          size="large"
          label="SIGN UP WITH TWITCH"
          translationKey="button_signinTwitch"
          loading={twitchLoading}
          onPress={() => dispatch(getOAuthUrl((page) => openTwitchLogin(componentId, page), 'twitch'))}
        />
      </Rise>
      <Rise duration={300} delay={1000 + appleDelay}>
        <PillButton
          look="zuq"
          size="large"
          label="SIGN IN WITH ZUQ ID"
          translationKey="button_signinZuq"
          loading={zuqLoading}
          onPress={() => dispatch(getOAuthUrl((page) => openZuqLogin(componentId, page), 'zuq'))}
        />
      </Rise>
      <Rise duration={300} delay={1100 + appleDelay}>
        <View style={styles.footer}>
          <DebouncedButton hitSlop={12} onPress={resetPassword}>
            <TranslatedText translationKey="button_forgotPassword" style={styles.link}>
              Forgot Password?
            </TranslatedText>
          </DebouncedButton>
          <DebouncedButton hitSlop={12} onPress={showPrivacyPolicy}>
            <TranslatedText translationKey="button_privacyPolicy" style={styles.link}>
              Privacy Policy
            </TranslatedText>
          </DebouncedButton>
        </View>
      </Rise>
    </AuthFrame>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: space.xs },
  apple: { height: 44 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: space.l,
    marginTop: space.s,
  },
  link: { ...texts.body, color: colors.white },
});
