/*
 * Draws a health bar by sliding a fill of full width inside a track that clips it. The same
 * clamped percentage sets the position of the fill and the value for screen readers, so both
 * agree.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';

interface Props {
  /**
   * A numeric string works too, as it is converted before the calculation.
   */
  health?: number | string;
  totalHealth?: number;
  color?: string;
  bgColor?: string;
}

export function HealthBar({
  health = 0,
  totalHealth = 100,
  color = colors.darkPink,
  bgColor = colors.lightPurple,
}: Props) {
  // Keeps the result from 0 to 100, even if health is negative or above the total. For example,
  // "30" of 120 gives 25, and the fill moves by 25 - 100 = -75% of its width, leaving a quarter
  // visible.
  const percentage = Math.min(Math.max((100 * Number(health)) / totalHealth, 0), 100);
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={t('label_health', 'Health')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      style={[styles.track, { backgroundColor: bgColor }]}
    >
      <Animated.View
        style={[
          styles.fill,
          RUNNING,
          { backgroundColor: color, transform: [{ translateX: `${percentage - 100}%` }] },
        ]}
      />
    </View>
  );
}

/**
 * Animates a change of health over 350 ms. Only `transform` is listed, so a new color applies at
 * once.
 */
const RUNNING = { transitionProperty: 'transform', transitionDuration: 350 } as const;

/**
 * The fill has to be as wide as the track, since its shift is a percentage of its own width.
 * `overflow` hides the part that has moved out on the left.
 */
const styles = StyleSheet.create({
  track: { height: 5, marginTop: 5, borderRadius: 2.5, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
