import { useRef } from 'react';
import {
  type GestureResponderEvent,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { colors } from '@/theme/colors';
import { TurningArc } from './Spinner';

interface Props extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  /** Milliseconds of quiet that a press needs before it. */
  cooldown?: number;
  /** The press is under way: a spinner covers the content, and no other press counts. For tiles and rows. */
  busy?: boolean;
}

interface Press {
  at: number;
  x: number;
  y: number;
}

/** The latest press on any button. */
let latestPress: Press = { at: Number.NEGATIVE_INFINITY, x: Number.NaN, y: Number.NaN };

/** Points between two taps of a finger that stays where it is. */
const FINGER = 24;

function pressOf(event: GestureResponderEvent | undefined): Press {
  const { pageX, pageY } = event?.nativeEvent ?? {};
  // A key or a screen reader presses no place: it says nothing or 0.
  return { at: performance.now(), x: pageX || Number.NaN, y: pageY || Number.NaN };
}

/**
 * Runs only the first of a burst of taps, so nothing is sent or opened twice. The last press outlives
 * a new handler: a redraw between two taps must not let the second one through. Nor does the rest of a burst
 * reach another button that has come beneath the finger, or was uncovered there.
 */
export function DebouncedButton({
  cooldown = 1000,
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
    const now = pressOf(event);
    const isRestOfBurst =
      now.at - latestPress.at < cooldown && Math.hypot(now.x - latestPress.x, now.y - latestPress.y) < FINGER;
    const isFirst = now.at - lastPress.current >= cooldown && !isRestOfBurst;
    lastPress.current = now.at;
    latestPress = now;
    if (isFirst) onPress?.(event);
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
