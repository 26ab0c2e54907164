import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { PillButton } from './PillButton';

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
  ...state
}: SheetAction) {
  return (
    <PillButton
      {...state}
      label={label}
      translationKey={translationKey}
      primary={primary}
      onPress={handlePress}
      style={[styles.button, primary ? styles.primary : success ? styles.success : styles.secondary]}
    />
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 16 },
  primary: { flex: 3 },
  success: { flex: 3, backgroundColor: colors.darkGreen },
  secondary: { flex: 2, marginRight: 10 },
});
