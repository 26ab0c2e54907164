import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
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

/** A taller window has room for wider packs. */
export const slideWidth = (width: number, height: number) => (height / width > 1.6 ? 0.78 : 0.65) * width;

/** The packs side by side; the one in the middle is the chosen one. */
export function PackCarousel({ packs, position, onChange }: Props) {
  const { width, height } = useWindowDimensions();
  const slide = slideWidth(width, height);
  const place = (distance: number) => {
    'worklet';
    const aside = Math.min(1, Math.abs(distance));
    return {
      opacity: 1 - 0.45 * aside,
      transform: [
        { perspective: 900 },
        { translateX: distance * slide * 0.94 },
        { rotateY: `${Math.max(-1, Math.min(1, distance)) * -24}deg` },
        { scale: 1 - 0.12 * aside },
      ],
    };
  };
  return (
    <Carousel
      // The carousel keeps its own place, which an opened pack would leave behind the end.
      key={packs.map(({ id }) => id).join()}
      data={packs}
      keyExtractor={({ id }) => String(id)}
      defaultIndex={position}
      itemSize={slide}
      itemAnimation={place}
      renderWindowSize={5}
      snapMode="nearest"
      onConfigurePanGesture={(gesture) => {
        gesture.activeOffsetX([-10, 10]);
      }}
      onSnapToItem={onChange}
      style={{ width, height: slide / SHAPE }}
      contentContainerStyle={{ marginLeft: (width - slide) / 2, overflow: 'visible' }}
      renderItem={({ item }) => (
        <View style={{ width: slide, aspectRatio: SHAPE, alignItems: 'center' }}>
          {/* The small picture is there from the list; at this size it is too coarse to stay. */}
          <PlatformImage
            placeholder={imageSourceFromList(item.packTemplate.images, { name: 'image' }, true)}
            source={imageSourceFromList(item.packTemplate.images, { name: 'image' })}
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
