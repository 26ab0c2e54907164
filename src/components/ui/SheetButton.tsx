import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';
import { PillButton } from './PillButton';

export interface SheetAction {
  label?: string;
  /** The label in lower case when absent. */
  translationKey?: string;
  handlePress?: () => void;
  /** What the sheet is there for; wins over `success`. */
  primary?: boolean;
  success?: boolean;
  /** See `PillButton`. */
  harmless?: boolean;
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
      look={primary ? 'primary' : success ? 'success' : 'quiet'}
      onPress={handlePress}
      style={[styles.button, primary || success ? styles.wide : styles.narrow]}
    />
  );
}

const styles = StyleSheet.create({
  // "ABBRECHEN" in large letters still fits the smallest phone.
  button: { paddingHorizontal: space.s },
  wide: { flex: 5 },
  narrow: { flex: 4, marginRight: 10 },
});
