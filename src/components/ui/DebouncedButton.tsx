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
  /**
   * Shortens the cooldown. For buttons that follow each other on the same spot, such as "Next": users can tap through
   * them at a normal pace.
   */
  shortCooldown?: boolean;
  /** How long repeated taps are ignored, in milliseconds. Each further tap starts the cooldown again. */
  cooldown?: number;
  /**
   * Covers the content with a spinner and ignores presses. For tiles and rows whose last press is still being
   * processed.
   */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A button that ignores repeated taps, so that nothing is sent or opened twice. */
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
  // A ref, so that the cooldown continues if the button renders with a new `onPress` between two taps.
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  const press = (event: GestureResponderEvent) => {
    if (!acceptPress(event, { button: lastPress, cooldown, shortCooldown })) return;
    const { at } = readTouch(event);
    // On iPhones, key presses and touches use different clocks, so the difference can be negative.
    const isCooldownOver = Math.abs(at - lastPress.current) >= cooldown;
    lastPress.current = at;
    if (isCooldownOver) onPress?.(event);
  };

  // Browsers ignore `accessibilityState`, and announce a selected button only if it is marked as pressed.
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
        <View style={styles.overlay}>
          <TurningArc size={24} />
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  // Clips the overlay to the button's rounded corners.
  busy: { overflow: 'hidden' },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkerPurple75,
  },
});
