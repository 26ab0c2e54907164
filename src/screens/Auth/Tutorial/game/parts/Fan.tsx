import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { shrinkIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';

/** Where each card lies, in points of a window 390 wide; the last one in front of the others. */
const PLACES = [
  { x: -132, y: 0, turn: -18 },
  { x: -66, y: -22.5, turn: -12 },
  { x: 0, y: -30, turn: 0 },
  { x: 66, y: -22.5, turn: 12 },
  { x: 132, y: 0, turn: 18 },
  { x: 0, y: 0, turn: 0 },
];

/** Cards dealt one after the other, as one holds them in a hand. */
export function Fan({ cards }: { cards: readonly { image: ImageRequireSource }[] }) {
  const { width } = useWindowDimensions();
  const scale = width / 390;
  const card = { width: width * 0.35, height: (width * 0.35) / 0.673 };
  return (
    <View style={[styles.fan, { height: card.height, marginTop: 40 * scale }]}>
      {cards.map(({ image }, index) => {
        const { x, y, turn } = PLACES[index] ?? { x: 0, y: 0, turn: 0 };
        const place = [{ translateX: x * scale }, { translateY: y * scale }, { rotate: `${turn}deg` }];
        return (
          <View key={image} style={[styles.place, { transform: place }]}>
            <Animated.View style={shrinkIn(300, 150 * index + 300)}>
              <PlatformImage source={image} contentFit="contain" style={card} />
            </Animated.View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ fan: { alignItems: 'center' }, place: { position: 'absolute' } });
