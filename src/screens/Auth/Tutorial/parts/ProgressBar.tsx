/*
 * Shows progress as a coloured part of a bar, with the percentage centred in that part, not in the
 * whole bar. For 4 / 9 the part is 44.4% wide and the figure is rounded to 44.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { corner, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /** From 0 to 1. */
  progress: number;
  /** Text after the number, such as "% COMPLETE". */
  unit: string;
}

export const ProgressBar = ({ progress, unit }: Props) => (
  <View style={styles.bar}>
    <View style={[styles.done, { width: `${progress * 100}%` }]}>
      <Animated.View style={[styles.fill, fillAnimation]} />
      <Text style={styles.figure}>{`${Math.round(progress * 100)}${unit}`}</Text>
    </View>
  </View>
);

/**
 * Grows from the left edge. It is applied to the fill alone, because scaling the part around it
 * would squash the figure too.
 */
const fillAnimation = {
  transformOrigin: 'left',
  animationName: { from: { transform: [{ scaleX: 0 }] }, to: { transform: [{ scaleX: 1 }] } },
  animationDuration: 900,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  bar: { borderRadius: corner.round, overflow: 'hidden', backgroundColor: colors.darkPurple },
  done: { minHeight: 40, justifyContent: 'center' },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkPink },
  figure: { ...texts.heading, textAlign: 'center' },
});
