import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';

interface Props {
  /** The background images of the reveal. All are rendered from the start, so that each has loaded in time. */
  images: readonly number[];
  /** The visible image. Undefined before the first item and after the last. */
  shown: number | undefined;
}

export function Backgrounds({ images, shown }: Props) {
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {[...new Set(images)].map((image) => (
        <Animated.View
          key={images.indexOf(image)}
          style={[StyleSheet.absoluteFill, fading, { opacity: image === shown ? 1 : 0 }]}
        >
          <PlatformImage source={image} contentFit="fill" style={styles.image} />
        </Animated.View>
      ))}
    </View>
  );
}

const fading = { transitionProperty: 'opacity', transitionDuration: 400 } as const;

const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
