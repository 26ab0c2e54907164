import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export const NewOwnerMessage = () => (
  <TranslatedText translationKey="label_cardHasNewOwner" multiline style={styles.message}>
    This card has a new owner.
  </TranslatedText>
);

const styles = StyleSheet.create({ message: { ...texts.note, width: 116, color: colors.white } });
