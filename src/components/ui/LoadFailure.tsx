import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { DebouncedButton } from './DebouncedButton';

/** Stands where something could not be loaded. */
export function LoadFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.box}>
      <TranslatedText translationKey="label_couldNotLoad" multiline style={styles.message}>
        This could not be loaded.
      </TranslatedText>
      <DebouncedButton onPress={() => onRetry()} style={styles.button}>
        <TranslatedText translationKey="button_tryAgain" style={styles.label}>
          TRY AGAIN
        </TranslatedText>
      </DebouncedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  message: { color: colors.inactive, fontSize: 12, textAlign: 'center' },
  button: {
    height: 40,
    marginTop: 12,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: colors.lightPurple,
  },
  label: { color: colors.white, ...fontWeightBlack() },
});
