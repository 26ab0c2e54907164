import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { guardNewQuestion } from '@/platform/repeatedTaps';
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
  disabled?: boolean;
  /** Shows a spinner in place of the label, and takes no presses meanwhile. */
  loading?: boolean;
}

type Props = SheetAction & Pick<ComponentProps<typeof PillButton>, 'children' | 'style' | 'textStyle'>;

/** Once the sheet has been seen, whoever taps on at an ordinary pace presses it. */
export function SheetButton({
  label = '',
  translationKey = label.toLowerCase(),
  handlePress,
  primary = false,
  success = false,
  disabled = false,
  loading = false,
  style,
  ...rest
}: Props) {
  const isReady = !disabled && !loading;
  useEffect(() => {
    // The price may have come just now.
    if (isReady) guardNewQuestion();
  }, [isReady]);
  return (
    <PillButton
      {...rest}
      shortCooldown
      // After a refusal the question may be another one.
      cooldown={1000}
      disabled={disabled}
      loading={loading}
      label={label}
      translationKey={translationKey}
      look={primary ? 'primary' : success ? 'success' : 'quiet'}
      onPress={handlePress}
      style={[styles.button, primary || success ? styles.wide : styles.narrow, style]}
    />
  );
}

const styles = StyleSheet.create({
  // "ABBRECHEN" in large letters still fits the smallest phone.
  button: { paddingHorizontal: space.s },
  wide: { flex: 5 },
  narrow: { flex: 4, marginRight: 10 },
});
