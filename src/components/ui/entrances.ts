import type { ViewStyle } from 'react-native';
import { css, Easing, FadeInDown, ZoomIn } from 'react-native-reanimated';
import { START_SIZE } from './startSize';

/*
 * No `Keyframe` entrances on a screen that another one can cover: in browsers, its texts would vanish.
 */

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

/** The keyframes are made once for all uses: a browser restyles the page for every new animation. */
function entrance(from: ViewStyle = {}, to: ViewStyle = {}) {
  const frames = css.keyframes({ from: { opacity: 0, ...from }, to: { opacity: 1, ...to } });
  return (duration: number, delay = 0) =>
    ({
      animationName: frames,
      animationDuration: duration,
      animationDelay: delay,
      animationFillMode: 'backwards',
    }) as const;
}

/*
 * For the `style` of an Animated.View. These suit lists and fields too, which `entering` hides at first, so
 * that they can be neither measured nor focused.
 */

export const fadeIn = entrance();

/** Fades in while growing a little. */
export const growIn = entrance({ transform: [{ scale: START_SIZE }] }, { transform: [{ scale: 1 }] });

/** Fades in while moving up into place. */
export const riseIn = entrance({ transform: [{ translateY: 25 }] }, { transform: [{ translateY: 0 }] });

/** Fades in while moving into place from the right. */
export const slideIn = entrance(
  { transform: [{ translateX: 30 }, { scale: START_SIZE }] },
  { transform: [{ translateX: 0 }, { scale: 1 }] },
);

/** Fades in while shrinking into place. */
export const shrinkIn = entrance({ transform: [{ scale: 1.4 }] }, { transform: [{ scale: 1 }] });
