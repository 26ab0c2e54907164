import { useRef } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { acceptPress, readTouch, SHORT_COOLDOWN } from '@/platform/repeatedTaps';
import { colors } from '@/theme/colors';
import { TurningArc } from './Spinner';

interface Props extends Omit<TouchableOpacityProps, 'activeOpacity' | 'style'> {
  /** Taps at an ordinary pace all count: for what often comes up under the finger. */
  shortCooldown?: boolean;
  /** Milliseconds of quiet that a press needs before it. */
  cooldown?: number;
  /** The press is under way: a spinner covers the content, and no other press counts. For tiles and rows. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Runs only the first of a burst of taps, so nothing is sent or opened twice. The last press outlives
 * a new handler: a redraw between two taps must not let the second one through.
 */
export function DebouncedButton({
  shortCooldown = false,
  cooldown = shortCooldown ? SHORT_COOLDOWN : 1000,
  busy = false,
  disabled = false,
  accessibilityState,
  onPress,
  style,
  children,
  ...rest
}: Props) {
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  const press = (event: GestureResponderEvent) => {
    if (!acceptPress(event, { button: lastPress, cooldown, shortCooldown })) return;
    const { at } = readTouch(event);
    // On iPhones keys go by another clock than touches.
    const isRested = Math.abs(at - lastPress.current) >= cooldown;
    lastPress.current = at;
    if (isRested) onPress?.(event);
  };

  // Browsers know no `accessibilityState`, and a chosen button only as a pressed one.
  const browserOnly = { 'aria-pressed': accessibilityState?.selected };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={accessibilityState}
      aria-busy={busy || accessibilityState?.busy || undefined}
      aria-expanded={accessibilityState?.expanded}
      {...browserOnly}
      {...rest}
      disabled={disabled || busy}
      activeOpacity={0.5}
      onPress={press}
      style={[style, busy && styles.busy]}
    >
      {children}
      {busy && (
        <View style={styles.veil}>
          <TurningArc size={24} />
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // The veil follows the button's round corners.
  busy: { overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkerPurple75,
  },
});
