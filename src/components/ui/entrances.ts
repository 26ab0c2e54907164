import { Easing, FadeInDown, ZoomIn } from 'react-native-reanimated';

/** Overshoots a little and comes back. */
export const easeOutBack = Easing.bezier(0.175, 0.885, 0.32, 1.275);

/*
 * For the `entering` property of a Reanimated view that does nothing else: beside a transform or an
 * opacity of the view's own they flicker. Times in milliseconds.
 */

/** Fades in while moving up into place. */
export function fadeInUpward(duration: number, delay = 0) {
  return FadeInDown.duration(duration).delay(delay);
}

/** Grows into place from nothing. */
export function scaleIn(duration: number, delay = 0) {
  return ZoomIn.duration(duration).delay(delay);
}

/**
 * Fades in while growing a little. For the `style` of an Animated.View: it suits lists and fields too, which
 * `entering` hides at first, so that they can be neither measured nor focused.
 */
export const growIn = (duration: number, delay = 0) =>
  ({
    animationName: {
      from: { opacity: 0, transform: [{ scale: 0.95 }] },
      to: { opacity: 1, transform: [{ scale: 1 }] },
    },
    animationDuration: duration,
    animationDelay: delay,
    animationFillMode: 'backwards',
  }) as const;
