/*
 * Shows the page from which two-factor authentication is switched on or off, depending on `isOn`.
 * Switching on takes a single press, which requests the setup. Switching off needs a code from the
 * authenticator app first. Both parts take their loading state from the screen's slice, so the
 * button shows the progress of the request that it dispatched.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CodeInput } from '@/components/ui/CodeInput';
import { FormScroll } from '@/components/ui/FormScroll';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { request2faDisable, requestCode2FA } from './slice';

/**
 * The bottom inset is added to the page's padding, so that the end of the form can scroll clear of
 * the system's bar.
 */
export function Introduction({ isOn }: { isOn: boolean }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FormScroll contentStyle={[styles.page, { paddingBottom: bottom + space.page }]}>
      <TranslatedText translationKey="label_twoFactorHeader" role="heading" multiline style={styles.title}>
        Two Factor Authentication
      </TranslatedText>
      {isOn ? <SwitchOff /> : <SwitchOn />}
    </FormScroll>
  );
}

/**
 * Needs no input and no check of its own: the button dispatches the request directly and shows a
 * loader while the slice is loading.
 */
function SwitchOn() {
  const dispatch = useAppDispatch();
  // `loading` is a number, not a flag, hence the comparison with 0.
  const isLoading = useAppSelector(({ screens }) => screens.nav.TwoFactorAuthentication.loading > 0);
  return (
    <>
      <TranslatedText translationKey="label_toEnableTwoFactor" multiline style={styles.text}>
        Two-Factor Authentication helps secure your account. When enabled, you will have to confirm any login
        with a 6-digit code sent to your mobile authenticator app.
      </TranslatedText>
      <PillButton
        look="primary"
        size="large"
        label="ENABLE"
        translationKey="button_enableTwoFactor"
        loading={isLoading}
        onPress={() => dispatch(requestCode2FA())}
      />
    </>
  );
}

/**
 * Holds the code only in the component's own state, so it is gone once this part is unmounted.
 */
function SwitchOff() {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ screens }) => screens.nav.TwoFactorAuthentication.loading > 0);
  const [code, setCode] = useState('');
  // Only the length is checked here: 5 characters keep the button disabled, 6 enable it.
  const isComplete = code.length === 6;
  const disable = () => {
    // The keyboard's submit key calls this too and bypasses the button's disabled state, so check
    // again. Without the check for loading, submitting twice would send two requests.
    if (isComplete && !isLoading) dispatch(request2faDisable(code));
  };
  return (
    <>
      <TranslatedText translationKey="label_toDisableTwoFactor" multiline style={styles.text}>
        To disable Two-Factor Authentication, enter the 6-digit code from your Authenticator App.
      </TranslatedText>
      <CodeInput
        autoFocus={false}
        focusColor={colors.darkPink}
        accessibilityLabel={t('label_confirmCode', 'Enter Two-Factor Code')}
        onChange={setCode}
        onSubmitEditing={disable}
      />
      <PillButton
        look="primary"
        size="large"
        label="DISABLE"
        translationKey="button_disableTwoFactor"
        disabled={!isComplete}
        loading={isLoading}
        onPress={disable}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // Leave room for the error message at the top.
  page: { gap: space.page, paddingTop: 56, paddingHorizontal: space.page },
  title: { ...texts.heading, textAlign: 'center', textTransform: 'uppercase' },
  text: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
});
