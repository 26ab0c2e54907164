/*
 * Shows the rule for new passwords under a form field. Its English text must agree with the length
 * and digit checks in `validation.ts`.
 */
import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { authTextStyles } from './authTextStyles';

export const PasswordRule = () => (
  <TranslatedText translationKey="onboardingLabel_PasswordConstraints" multiline style={styles.rule}>
    More than 6 characters, must contain at least 1 number
  </TranslatedText>
);

const styles = StyleSheet.create({ rule: { ...authTextStyles.note, marginTop: space.s } });
