import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Carousel } from '@/components/ui/Carousel';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Pack } from '@/data/records';

interface Props {
  packs: Pack[];
  /** Index of the pack to select on mount. */
  position: number;
  onChange: (position: number) => void;
}

/** Width divided by height. */
const ASPECT_RATIO = 0.611353711790393;

/** Height to leave for the top bar, name and buttons. */
const SPACE_AROUND_PACK = 180;

/** On short screens, packs are smaller, so that the buttons stay visible. */
function useSlideWidth(): number {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return Math.min(
    (height / width > 1.6 ? 0.78 : 0.65) * width,
    (height - top - bottom - SPACE_AROUND_PACK) * ASPECT_RATIO,
  );
}

export function PackCarousel({ packs, position, onChange }: Props) {
  const slideWidth = useSlideWidth();
  const styleAt = (steps: number) => {
    'worklet';
    const distance = Math.min(1, Math.abs(steps));
    return {
      opacity: 1 - 0.45 * distance,
      transform: [
        { perspective: 900 },
        { translateX: steps * slideWidth * 0.94 },
        { rotateY: `${Math.max(-1, Math.min(1, steps)) * -24}deg` },
        { scale: 1 - 0.12 * distance },
      ],
    };
  };
  return (
    <Carousel
      // Remount the carousel when a pack is gone: it keeps its own position, which might be past the last pack.
      key={packs.map(({ id }) => id).join()}
      items={packs}
      keyOf={({ id }) => id}
      initialIndex={position}
      onChange={onChange}
      itemWidth={slideWidth}
      height={slideWidth / ASPECT_RATIO}
      styleAt={styleAt}
      renderItem={({ packTemplate: { images } }) => (
        <View style={{ width: slideWidth, aspectRatio: ASPECT_RATIO, alignItems: 'center' }}>
          {/* The list of packs may have loaded the small image already. Show it until the sharp one has loaded. */}
          <PlatformImage
            placeholder={imageSourceFromList(images, { name: 'image' }, true)}
            source={imageSourceFromList(images, { name: 'image' })}
            placeholderContentFit="contain"
            contentFit="contain"
            style={styles.image}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ image: { height: '100%', aspectRatio: 0.59 } });
