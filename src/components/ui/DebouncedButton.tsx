import { useRef } from 'react';
import { type GestureResponderEvent, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

interface Props extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  /** Milliseconds of quiet that a press needs before it. */
  cooldown?: number;
}

/**
 * Runs only the first of a burst of taps, so nothing is sent or opened twice. The last press outlives
 * a new handler: a redraw between two taps must not let the second one through.
 */
export function DebouncedButton({ cooldown = 1000, onPress, ...rest }: Props) {
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  const press = (event: GestureResponderEvent) => {
    const now = performance.now();
    const isFirst = now - lastPress.current >= cooldown;
    lastPress.current = now;
    if (isFirst) onPress?.(event);
  };

  return <TouchableOpacity accessibilityRole="button" {...rest} activeOpacity={0.5} onPress={press} />;
}
