import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { TranslatedText } from '@/translations/TranslatedText';
import { PillButton } from './PillButton';

/** Stands where something could not be loaded. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.box}>
      <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.message}>
        This could not be loaded.
      </TranslatedText>
      <PillButton label="TRY AGAIN" translationKey="button_tryAgain" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
});
