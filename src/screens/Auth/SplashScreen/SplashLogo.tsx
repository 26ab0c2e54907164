/*
 * Shows two logos side by side and plays their exit when `isLeaving` turns true. The effect writes
 * three shared values and the animated styles read them, so the frames need no React render.
 * Nothing reports the end of the exit: `SplashCover` runs its own timer for `LOGO_EXIT`, so every
 * animation here must finish within that time.
 */
import nuvraLogo from '@assets/images/logos/nuvra.png';
import zuqLogo from '@assets/images/logos/zuq.png';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** Duration of the logo's exit animation, in milliseconds. */
export const LOGO_EXIT = 800;

const easing = Easing.inOut(Easing.ease);

interface Props {
  isLeaving: boolean;
}

export function SplashLogo({ isLeaving }: Props) {
  const { width } = useWindowDimensions();
  const scale = useSharedValue(1);
  const partnerOpacity = useSharedValue(1);
  const opacity = useSharedValue(1);

  useEffect(() => {
    if (!isLeaving) {
      // Assigning a plain number cancels a running animation, so the logos are back at once if the
      // exit is called off halfway.
      for (const value of [scale, partnerOpacity, opacity]) value.value = 1;
      return;
    }
    // Shrinks to half size from 200 to 340 ms, then grows until 515 ms. At 80 times, the 100 wide
    // logo becomes 8000 wide.
    scale.value = withDelay(
      200,
      withSequence(withTiming(0.5, { duration: 140, easing }), withTiming(80, { duration: 175, easing })),
    );
    partnerOpacity.value = withDelay(200, withTiming(0, { duration: 350, easing }));
    // Starts at 500 ms and lasts 800 - 500 = 300 ms, so it ends exactly at `LOGO_EXIT`. That
    // constant must therefore stay above 500.
    opacity.value = withDelay(500, withTiming(0, { duration: LOGO_EXIT - 500, easing }));
  }, [isLeaving, scale, partnerOpacity, opacity]);

  const containerStyle = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const partnerStyle = useAnimatedStyle(() => ({ opacity: partnerOpacity.value }));
  // A transform doesn't affect the layout, so the growing logo doesn't push its neighbour aside.
  const logoStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  return (
    <Animated.View style={[styles.logos, { width }, containerStyle]}>
      <Animated.View style={logoStyle}>
        <PlatformImage
          source={nuvraLogo}
          contentFit="contain"
          style={styles.nuvra}
          accessibilityLabel="Nuvra"
        />
      </Animated.View>
      <Animated.View style={[styles.partner, partnerStyle]}>
        <View style={styles.divider} />
        <PlatformImage source={zuqLogo} contentFit="contain" style={styles.zuq} accessibilityLabel="Zuq" />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  logos: { height: 200, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  partner: { flexDirection: 'row', alignItems: 'center' },
  nuvra: { width: 100, height: 100, marginHorizontal: 10 },
  zuq: { width: 80, height: 80, marginHorizontal: 10 },
  divider: { width: 3, height: 40, borderRadius: 4, marginHorizontal: 20, backgroundColor: colors.midPurple },
});
