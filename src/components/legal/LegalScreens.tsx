import { ScrollView, StyleSheet } from 'react-native';
import { hasHomeIndicator } from '@/platform/device';
import { LegalText } from './LegalText';
import { PRIVACY_SCREEN, TERMS_SCREEN } from './texts';

/* Legal texts as screens of their own. These texts have no title: it belongs in the top bar. */

export const PrivacyPolicy = () => <LegalScreen text={PRIVACY_SCREEN} />;

export const TermsAndConditions = () => <LegalScreen text={TERMS_SCREEN} />;

const LegalScreen = ({ text }: { text: string }) => (
  <ScrollView contentContainerStyle={styles.page}>
    <LegalText text={text} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { paddingTop: hasHomeIndicator ? 36 : 16, paddingHorizontal: 12, paddingBottom: 50 },
});
