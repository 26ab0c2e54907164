/*
 * Shows the agreement sentence with two pressable links to the legal pages. The links are nested
 * in one Text so that they wrap with the sentence like ordinary words. The explicit spaces are
 * needed because JSX drops whitespace at line breaks, which would join the links to the words
 * around them.
 */
import { StyleSheet } from 'react-native';
import { showPrivacyPolicy, showTermsAndConditions } from '@/platform/webPages';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { authTextStyles } from '../kit/authTextStyles';

export function LegalLine() {
  return (
    <Text style={styles.text}>
      By signing up, you agree to our{' '}
      <Text role="link" onPress={showTermsAndConditions} style={styles.link}>
        {t('onboardingLabel_TermsAndConditions', 'Terms and Conditions')}
      </Text>{' '}
      and{' '}
      <Text role="link" onPress={showPrivacyPolicy} style={styles.link}>
        {t('onboardingLabel_PrivacyPolicy', 'Privacy Policy')}
      </Text>
      .
    </Text>
  );
}

const styles = StyleSheet.create({
  text: authTextStyles.note,
  link: { ...fontWeightSemiBold(), color: colors.darkPink },
});
