import prizeGlow from '@assets/images/backgrounds/spinner/prize_glow.png';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeInRight } from 'react-native-reanimated';
import { scaleIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { SpinnerItem } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

/** A prize without cards: its name and picture, as far as they are known. */
export function PrizeItem({ item }: { item?: SpinnerItem }) {
  if (!item) return null;
  const [image] = item.images;
  return (
    <>
      <Animated.View entering={FadeInRight.delay(200).easing(Easing.ease)}>
        <Text style={styles.name}>{item.name}</Text>
      </Animated.View>
      {image && (
        <View>
          <Animated.View style={[styles.glow, turning]}>
            <PlatformImage source={prizeGlow} contentFit="cover" style={StyleSheet.absoluteFill} />
          </Animated.View>
          <Animated.View entering={scaleIn(250, 200)}>
            <PlatformImage source={imageSource(image.url)} contentFit="contain" style={styles.picture} />
          </Animated.View>
        </View>
      )}
    </>
  );
}

const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 24_000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

const styles = StyleSheet.create({
  name: {
    marginTop: 4,
    color: colors.white,
    fontSize: 18,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontNumberBold(),
  },
  glow: { position: 'absolute', top: '-15%', right: '-30%', left: '-30%', aspectRatio: 1 },
  picture: { width: '100%', aspectRatio: 0.8 },
});
