import { StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from '@/theme/colors';

interface Props {
  /** In per cent. */
  share: number;
  /** The row's place, from 0: each bar comes a little after the one above. */
  index?: number;
}

/** The rows that are in sight at first; later ones needn't wait for those above them. */
const MOST_WAITING = 15;

/** Behind a row: how much somebody has of what can be had. */
export const ProgressBar = ({ share, index = 0 }: Props) => (
  <Animated.View
    style={[
      styles.bar,
      { width: `${share}%`, backgroundColor: share === 100 ? colors.darkGreen20 : colors.darkPink20 },
      slideIn,
      { animationDelay: 300 + 50 * Math.min(index, MOST_WAITING) },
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
