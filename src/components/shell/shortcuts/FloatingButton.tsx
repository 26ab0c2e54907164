/*
 * Draws a pill at the right edge with a count and an icon, which slides in after a delay and then
 * nudges the user at intervals. The outer view plays the entrance once and the inner one repeats
 * the nudge. They are separate because both animate `transform`, and on a single view one would
 * replace the other.
 */
import clockIcon from '@assets/images/icons/clock_icon.png';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { FallingArrow } from './FallingArrow';

interface Props {
  label: string;
  /**
   * At 0, the button isn't rendered at all.
   */
  count: number;
  icon: ImageRequireSource;
  badgeIcon: 'clock' | 'arrow';
  onPress: () => void;
  /** Milliseconds before the button slides in. Use different delays, so that the buttons appear one after the other. */
  delay: number;
  /** Milliseconds between two nudges, which remind the user of the button. */
  pause?: number;
}

/** How long the button takes to move to the left and back, in milliseconds. */
const NUDGE = 500;

export function FloatingButton({ label, count, icon, badgeIcon, onPress, delay, pause = 20_000 }: Props) {
  // This also removes the animated views, so the entrance and its delay start over when the count
  // rises from 0 again.
  if (count === 0) return null;
  return (
    <Animated.View style={[entrance, { animationDelay: delay }]}>
      <Animated.View style={nudge(pause)}>
        <DebouncedButton accessibilityLabel={`${label}: ${count}`} onPress={onPress} style={styles.pill}>
          <View style={styles.badge}>
            {badgeIcon === 'clock' ? (
              <PlatformImage source={clockIcon} style={styles.clock} />
            ) : (
              <FallingArrow />
            )}
            <Text style={styles.count}>{count}</Text>
          </View>
          <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
        </DebouncedButton>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The button slides in from 100 to the right, passes its place by 8 after 280 ms and settles at
 * 400 ms. The fill mode applies the first frame during the delay. Without it, the button would be
 * visible at once, vanish and then slide in.
 */
const entrance = {
  animationName: {
    '0%': { opacity: 0, transform: [{ translateX: 100 }] },
    '70%': { opacity: 1, transform: [{ translateX: -8 }] },
    '100%': { opacity: 1, transform: [{ translateX: 0 }] },
  },
  animationDuration: 400,
  animationFillMode: 'backwards',
  animationTimingFunction: 'ease-out',
} as const;

const atRest = { transform: [{ translateX: 0 }] };

/**
 * Puts the nudge and the pause into one endless animation, since a delay would apply only once. A
 * pause of 20,000 gives a cycle of 20,500 ms: the button is farthest left at 1.22% (250 ms), back
 * at 2.44% (500 ms), and rests until 100%. The cycle starts on mounting, so with a delay above 500
 * ms the first nudge to be seen is that of the second cycle.
 */
function nudge(pause: number) {
  const cycle = NUDGE + pause;
  return {
    animationName: {
      '0%': atRest,
      [`${(NUDGE / 2 / cycle) * 100}%`]: { transform: [{ translateX: -10 }] },
      [`${(NUDGE / cycle) * 100}%`]: atRest,
      '100%': atRest,
    },
    animationDuration: cycle,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  } as const;
}

/**
 * The negative margin lets the pill reach 10 beyond the right edge, so that neither the nudge by
 * 10 nor the overshoot by 8 opens a gap there.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    marginVertical: space.xs,
    marginRight: -10,
    paddingLeft: space.s,
    paddingRight: space.page,
    borderTopLeftRadius: 20,
    borderBottomLeftRadius: 20,
    backgroundColor: colors.darkPink,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 24,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.darkPurple,
  },
  clock: { width: 11, height: 11, tintColor: colors.inactive },
  count: { ...fontNumberBold(), marginLeft: space.xs, fontSize: 14, lineHeight: 18, color: colors.white },
  icon: { width: 24, height: 24, marginLeft: 6, tintColor: colors.white },
});
