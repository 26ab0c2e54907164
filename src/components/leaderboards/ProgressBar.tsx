import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from '@/theme/colors';

interface Props {
  /** In percent. */
  share: number;
  /** Position of the row, from 0. The bars appear one after another. */
  index?: number;
}

/** About the number of rows that are visible at first. Bars further down don't need a longer delay. */
const MAX_DELAYED_ROWS = 15;

export const ProgressBar = ({ share, index = 0 }: Props) => (
  <Animated.View
    style={[
      styles.bar,
      { width: `${share}%`, backgroundColor: share === 100 ? colors.darkGreen20 : colors.darkPink20 },
      slideIn,
      { animationDelay: 300 + 50 * Math.min(index, MAX_DELAYED_ROWS) },
    ]}
  />
);

const slideIn = {
  animationName: css.keyframes({
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '0%' }] },
  }),
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, bottom: 0, left: 0 } });
