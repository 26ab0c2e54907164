import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';

const DELAYS = [0, 100, 200, 300, 400, 0, 100, 200, 300];

export const StickerInfoSkeleton = () => (
  <View accessible role="progressbar" accessibilityLabel="Loading" style={styles.column}>
    {DELAYS.map((animationDelay, index) => (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change their order
        key={index}
        style={styles.bar}
      >
        <Animated.View style={[StyleSheet.absoluteFill, running, { animationDelay }]}>
          <LinearGradient
            colors={[colors.darkerPurple, colors.darkermorePurple, colors.darkestPurple]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </View>
    ))}
  </View>
);

const running = {
  animationName: css.keyframes({
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '0%' }] },
  }),
  animationDuration: 500,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({
  column: { gap: space.s, padding: space.page },
  bar: { height: 60, borderRadius: corner.inner, overflow: 'hidden', backgroundColor: colors.darkestPurple },
});
