/*
 * Shows one prize by name and picture, with the name fading in from the right and the picture
 * scaling in below it.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { Easing, FadeInRight } from 'react-native-reanimated';
import { scaleIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { SpinnerItem } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { RESERVED_HEIGHT } from './PrizeCards';

export function PrizeItem({ item }: { item?: SpinnerItem }) {
  // Read before the early return, since React needs the same hooks in the same order on each
  // render, with or without an item.
  const { height } = useWindowDimensions();
  if (!item) return null;
  // Further images are ignored. If `images` is missing or empty, `image` is undefined and the name
  // stands alone, without an empty frame below it.
  const [image] = item.images ?? [];
  return (
    <>
      <Animated.View entering={FadeInRight.delay(200).easing(Easing.ease)}>
        <Text style={styles.name}>{item.name}</Text>
      </Animated.View>
      {image && (
        <Animated.View entering={scaleIn(250, 200)}>
          <PlatformImage
            source={imageSource(image.url)}
            contentFit="contain"
            style={[styles.image, { maxHeight: height - RESERVED_HEIGHT }]}
          />
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  name: {
    ...texts.largeFigure,
    marginTop: space.xs,
    marginBottom: space.l,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  image: { width: '100%', aspectRatio: 0.8 },
});
