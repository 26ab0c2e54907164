import type { ViewStyle } from 'react-native';
import { css, Easing, FadeInDown, ZoomIn } from 'react-native-reanimated';
import { START_SCALE } from './startScale';

/*
 * Don't use Reanimated's `Keyframe` for entrances on a screen that another one can cover: in browsers, the screen's
 * texts may disappear.
 */

/** Overshoots a little and comes back. */
export const easeOutBack = Easing.bezier(0.175, 0.885, 0.32, 1.275);

/*
 * `fadeInUpward` and `scaleIn` are for the `entering` prop of an `Animated.View`. The view may flicker if it also has a
 * transform or an opacity of its own. Times are in milliseconds.
 */

export function fadeInUpward(duration: number, delay = 0) {
  return FadeInDown.duration(duration).delay(delay);
}

export function scaleIn(duration: number, delay = 0) {
  return ZoomIn.duration(duration).delay(delay);
}

/**
 * Creates an entrance animation. Call this once per kind of entrance, so that all views share the keyframes: browsers
 * may recalculate the styles of the whole page for every new animation.
 */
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
 * The animations below are for the `style` of an `Animated.View`. They also work for text fields: `entering` hides a
 * field at first, so in browsers, it couldn't get the focus.
 */

export const fadeIn = entrance();

export const growIn = entrance({ transform: [{ scale: START_SCALE }] }, { transform: [{ scale: 1 }] });

export const riseIn = entrance({ transform: [{ translateY: 25 }] }, { transform: [{ translateY: 0 }] });

export const slideIn = entrance(
  { transform: [{ translateX: 30 }, { scale: START_SCALE }] },
  { transform: [{ translateX: 0 }, { scale: 1 }] },
);

export const shrinkIn = entrance({ transform: [{ scale: 1.4 }] }, { transform: [{ scale: 1 }] });
