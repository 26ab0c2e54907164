import { StyleSheet } from 'react-native';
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
        <Animated.View entering={scaleIn(250, 200)}>
          <PlatformImage source={imageSource(image.url)} contentFit="contain" style={styles.picture} />
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  name: {
    marginTop: 4,
    marginBottom: 16,
    color: colors.white,
    fontSize: 18,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontNumberBold(),
  },
  picture: { width: '100%', aspectRatio: 0.8 },
});
