import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Carousel } from '@/components/ui/Carousel';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Pack } from '@/data/records';

interface Props {
  packs: Pack[];
  /** Which one to begin with. */
  position: number;
  onChange: (position: number) => void;
}

/** Width to height. */
const SHAPE = 0.611353711790393;

/** The top bar, the name, the buttons and the distances between them. */
const AROUND = 180;

/** A taller window has room for wider packs; on a short one they still leave the buttons free. */
function useSlideWidth(): number {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return Math.min((height / width > 1.6 ? 0.78 : 0.65) * width, (height - top - bottom - AROUND) * SHAPE);
}

/** The packs side by side; the one in the middle is the chosen one. */
export function PackCarousel({ packs, position, onChange }: Props) {
  const slide = useSlideWidth();
  const styleAt = (steps: number) => {
    'worklet';
    const aside = Math.min(1, Math.abs(steps));
    return {
      opacity: 1 - 0.45 * aside,
      transform: [
        { perspective: 900 },
        { translateX: steps * slide * 0.94 },
        { rotateY: `${Math.max(-1, Math.min(1, steps)) * -24}deg` },
        { scale: 1 - 0.12 * aside },
      ],
    };
  };
  return (
    <Carousel
      // The carousel keeps its own place, which an opened pack would leave behind the end.
      key={packs.map(({ id }) => id).join()}
      items={packs}
      keyOf={({ id }) => id}
      initialIndex={position}
      onChange={onChange}
      itemWidth={slide}
      height={slide / SHAPE}
      styleAt={styleAt}
      renderItem={({ packTemplate: { images } }) => (
        <View style={{ width: slide, aspectRatio: SHAPE, alignItems: 'center' }}>
          {/* The small picture is there from the list; at this size it is too coarse to stay. */}
          <PlatformImage
            placeholder={imageSourceFromList(images, { name: 'image' }, true)}
            source={imageSourceFromList(images, { name: 'image' })}
            placeholderContentFit="contain"
            contentFit="contain"
            style={styles.picture}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ picture: { height: '100%', aspectRatio: 0.59 } });
