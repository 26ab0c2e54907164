/*
 * Asks for the second factor of a login, either a code from an authenticator app or a backup code.
 * The email and password arrive as props and are sent again with the code, so this screen makes a
 * complete login request of its own. The slice holds the loading count and the error message,
 * while the typed code and the chosen mode are local state. Nothing here navigates after a
 * successful login.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CodeInput } from '@/components/ui/CodeInput';
import { FormScroll } from '@/components/ui/FormScroll';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { TextField } from '@/components/ui/TextField';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ShownScreenProps } from '@/navigation/types';
import { typedCode } from '@/platform/keyboard';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { authTextStyles } from '../kit/authTextStyles';
import { request2FALogin, requestBackupCodeLogin, twoFactorLoginSlice } from './slice';

export default function TwoFactorLogin({ email, password }: ShownScreenProps<'nuvra.auth.TwoFactorLogin'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  // The slice counts requests, so this is true while at least one is running.
  const loading = useAppSelector((state) => state.screens.auth.TwoFactorLogin.loading > 0);
  const validationMessage = useAppSelector((state) => state.screens.auth.TwoFactorLogin.validationMessage);
  const [code, setCode] = useState('');
  const [isBackup, setIsBackup] = useState(false);
  // Five characters keep the button disabled and six enable it. There is no upper limit here, so
  // longer backup codes pass too.
  const isComplete = code.length >= 6;

  // Used both when the mode changes and as the message's timeout handler.
  const clearError = () => dispatch(twoFactorLoginSlice.clearError());
  // Clears the error as well, so that a complaint about one kind of code doesn't stay on screen
  // beside the input for the other. The button is disabled during a request, so the mode can't
  // change under a running login.
  const switchMode = () => {
    setIsBackup(!isBackup);
    clearError();
  };

  // Repeats the button's conditions because both inputs also call this through onSubmitEditing,
  // which bypasses the disabled button. Without the check, submitting from the keyboard could send
  // an incomplete code or a second request. The mode decides both the request and the name of the
  // field that carries the code.
  const signIn = () => {
    if (loading || !isComplete) return;
    dispatch(
      isBackup
        ? requestBackupCodeLogin({ email, password, backupCode: code })
        : request2FALogin({ email, password, code }),
    );
  };

  // The Rise wrappers stay mounted when the mode changes, and just their contents are swapped. The
  // backup field therefore mounts anew on each switch to it, and its autoFocus takes effect again.
  return (
    <View style={styles.screen}>
      <FormScroll contentStyle={[styles.form, { paddingBottom: insets.bottom + space.page }]}>
        <Rise duration={300} delay={600}>
          {isBackup ? (
            <TranslatedText
              translationKey="label_resetAndLogin"
              role="heading"
              multiline
              style={styles.heading}
            >
              Reset & Login
            </TranslatedText>
          ) : (
            <TranslatedText
              translationKey="label_confirmCode"
              role="heading"
              multiline
              style={styles.heading}
            >
              Enter Two-Factor Code
            </TranslatedText>
          )}
        </Rise>
        <Rise duration={300} delay={650}>
          {isBackup ? <BackupExplanation /> : <CodeExplanation />}
        </Rise>
        <Rise duration={300} delay={700} style={styles.input}>
          {isBackup ? (
            <TextField
              autoFocus
              purpose="code"
              placeholder={t('label_backUpCode', 'Backup Code')}
              value={code}
              onChangeText={(text) => setCode(typedCode(text))}
              onSubmitEditing={signIn}
            />
          ) : (
            <CodeInput
              accessibilityLabel={t('label_confirmCode', 'Enter Two-Factor Code')}
              onChange={setCode}
              onSubmitEditing={signIn}
            />
          )}
        </Rise>
        <ValidationMessage message={validationMessage} handleTimeout={clearError} />
        <Rise duration={300} delay={750}>
          <PillButton
            look="success"
            size="large"
            label="LOGIN"
            translationKey="button_login"
            disabled={!isComplete}
            loading={loading}
            onPress={signIn}
          />
        </Rise>
        <Rise duration={300} delay={800}>
          <PillButton
            look="outline"
            size="large"
            label={isBackup ? 'USE 6-DIGIT CODE' : 'USE BACKUP CODE'}
            translationKey={isBackup ? 'button_sixDigitCode' : 'button_backUpCode'}
            disabled={loading}
            onPress={switchMode}
            style={styles.switch}
          />
        </Rise>
      </FormScroll>
    </View>
  );
}

/**
 * Shown in the default mode, where the code has exactly the length that isComplete asks for.
 */
function CodeExplanation() {
  return (
    <TranslatedText translationKey="label_twoFactorText" multiline style={styles.explanation}>
      You have two factor authenticator enabled. Enter the 6-digit code from your Authenticator App
    </TranslatedText>
  );
}

/**
 * Builds one paragraph from three translations so that the warning in the middle can have its own
 * color. Nested Text elements flow as a single text, and the spaces inside the template string
 * keep the sentences apart. Translators need to see the three parts as consecutive sentences.
 */
function BackupExplanation() {
  return (
    <Text style={styles.explanation}>
      {t('label_qrText', 'Enter the Backup Code you received when enabling Two-Factor Authentication.')}
      <Text style={styles.highlight}>
        {` ${t('label_qrHighlight', 'Using this code will disable Two-Factor Authentication for your account.')} `}
      </Text>
      {t('label_qrEndText', 'You can re-enable it from your account settings.')}
    </Text>
  );
}

/**
 * The form has no bottom padding here because that depends on the device: the component adds the
 * safe area inset to the page margin. The highlight spreads the same note style as the explanation
 * around it, so the two differ only in color and layout.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightPurple },
  form: { gap: space.m, paddingTop: space.xl, paddingHorizontal: space.page },
  heading: { ...texts.heading, textAlign: 'center' },
  explanation: { ...authTextStyles.note, alignSelf: 'center', maxWidth: 300 },
  highlight: { ...authTextStyles.note, color: colors.white },
  input: { marginVertical: space.m },
  switch: { minHeight: 40, borderColor: colors.inactive },
});
