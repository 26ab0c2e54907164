import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { guardNewQuestion } from '@/platform/repeatedTaps';
import { space } from '@/theme/scale';
import { PillButton } from './PillButton';

export interface SheetAction {
  label?: string;
  /** By default, the label in lower case. */
  translationKey?: string;
  handlePress?: () => void;
  /** For the main action of the sheet. Takes precedence over `success`. */
  primary?: boolean;
  success?: boolean;
  disabled?: boolean;
  loading?: boolean;
}

type Props = SheetAction & Pick<ComponentProps<typeof PillButton>, 'children' | 'style' | 'textStyle'>;

/** A button of a sheet. It ignores repeated taps until the user has had time to see what the sheet asks. */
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
    // The sheet may now show something new, such as a price. Ignore repeated taps until the user has seen it.
    if (isReady) guardNewQuestion();
  }, [isReady]);
  return (
    <PillButton
      {...rest}
      shortCooldown
      // Ignore another press within one second: if the price has just changed, that press would confirm the new price.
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
  // Narrow enough for the German "ABBRECHEN" in the largest font size on the smallest phone.
  button: { paddingHorizontal: space.s },
  wide: { flex: 5 },
  narrow: { flex: 4, marginRight: 10 },
});
