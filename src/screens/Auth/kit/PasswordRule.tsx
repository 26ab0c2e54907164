import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { authTexts } from './authTexts';

/** Under the fields of a new password. */
export const PasswordRule = () => (
  <TranslatedText translationKey="onboardingLabel_PasswordConstraints" multiline style={styles.rule}>
    More than 6 characters, must contain at least 1 number
  </TranslatedText>
);

const styles = StyleSheet.create({ rule: { ...authTexts.note, marginTop: space.s } });
