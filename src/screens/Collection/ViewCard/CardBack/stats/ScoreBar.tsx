/*
 * Shows one score as a title, a number and a bar that grows from the left when it appears. The bar
 * has its final width from the start; the animation only scales it.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { StatsLook } from './looks';
import { barWidth, numberOrZero, type Score } from './statistics';

/**
 * The number is cut and not rounded, so 88.57 shows 88, while the bar keeps the decimals. The
 * track doesn't clip its content, which lets a bar stick out of it.
 */
export function ScoreBar({ title, score, look }: Score & { look: StatsLook }) {
  const shown = numberOrZero(score);
  return (
    <View style={styles.score}>
      <View style={styles.line}>
        <Text style={[styles.title, look.scoreTitle]}>{title}</Text>
        <Text style={look.score}>{Math.trunc(shown)}</Text>
      </View>
      <View style={[styles.track, look.track]}>
        <Animated.View style={[look.bar, { width: barWidth(shown) }, filling]} />
      </View>
    </View>
  );
}

/** Shared by all bars: browsers restyle the whole page for each new animation. */
const growing = css.keyframes({ from: { transform: [{ scaleX: 0 }] }, to: { transform: [{ scaleX: 1 }] } });

/**
 * Without this origin, the bar would grow from its centre to both sides.
 */
const filling = {
  transformOrigin: 'left',
  animationName: growing,
  animationDuration: 700,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  score: { marginBottom: space.m },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  track: { height: 4 },
});
