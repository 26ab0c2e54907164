import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';

export interface SheetAction {
  label?: string;
  /** The label in lower case when absent. */
  translationKey?: string;
  handlePress?: () => void;
  /** What the sheet is there for; wins over `success`. */
  primary?: boolean;
  success?: boolean;
  disabled?: boolean;
  /** Shows a spinner in place of the label, and takes no presses meanwhile. */
  loading?: boolean;
}

export function SheetButton({
  label = '',
  translationKey = label.toLowerCase(),
  handlePress,
  primary = false,
  success = false,
  disabled = false,
  loading = false,
}: SheetAction) {
  return (
    <DebouncedButton
      disabled={disabled || loading}
      accessibilityState={{ disabled: disabled || loading, busy: loading }}
      accessibilityLabel={loading ? t(translationKey, label) : undefined}
      onPress={() => handlePress?.()}
      style={[styles.button, primary ? styles.primary : success ? styles.success : styles.secondary]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={colors.white} />
      ) : (
        <TranslatedText translationKey={translationKey} style={styles.label}>
          {label}
        </TranslatedText>
      )}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
  },
  primary: { flex: 3, backgroundColor: colors.darkPink },
  success: { flex: 3, backgroundColor: colors.darkGreen },
  secondary: { flex: 2, marginRight: 10, backgroundColor: colors.lightPurple },
  label: { color: colors.white, ...fontWeightBlack() },
});
