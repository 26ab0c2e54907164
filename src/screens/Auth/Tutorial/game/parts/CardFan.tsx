/*
 * Draws cards as an overlapping fan that scales with the window and appears card by card. An outer
 * view holds each card's place, while an inner one plays the entrance, so the two styles don't
 * overwrite each other.
 */
import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { shrinkIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';

/** Position and angle of each card, for a window that is 390 points wide. The last card is in front. */
const POSITIONS = [
  { x: -132, y: 0, angle: -18 },
  { x: -66, y: -22.5, angle: -12 },
  { x: 0, y: -30, angle: 0 },
  { x: 66, y: -22.5, angle: 12 },
  { x: 132, y: 0, angle: 18 },
  { x: 0, y: 0, angle: 0 },
];

export function CardFan({ cards }: { cards: readonly { image: ImageRequireSource }[] }) {
  const { width } = useWindowDimensions();
  const scale = width / 390;
  // At a width of 390, a card is 136.5 wide and about 203 high. The fan needs this height
  // explicitly, since absolutely positioned cards add none.
  const card = { width: width * 0.35, height: (width * 0.35) / 0.673 };
  return (
    <View style={[styles.fan, { height: card.height, marginTop: 40 * scale }]}>
      {cards.map(({ image }, index) => {
        // A card beyond the sixth lies unrotated in the middle, on top of the earlier ones.
        const { x, y, angle } = POSITIONS[index] ?? { x: 0, y: 0, angle: 0 };
        // Moving comes before rotating, so the offsets follow the screen's axes and not the tilted
        // card's.
        const position = [{ translateX: x * scale }, { translateY: y * scale }, { rotate: `${angle}deg` }];
        return (
          <View key={image} style={[styles.position, { transform: position }]}>
            <Animated.View style={shrinkIn(300, 150 * index + 300)}>
              <PlatformImage source={image} contentFit="contain" style={card} />
            </Animated.View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ fan: { alignItems: 'center' }, position: { position: 'absolute' } });
