import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';

interface Props<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  renderItem: (item: Item) => ReactNode;
  itemWidth: number;
  height: number;
}

/** Before the active slide; the one before it lies outside the screen. */
const MARGIN = 20;

/** Slides in a ring: the active one stands at the left, the others are smaller, and after the last comes the first. */
export function Carousel<Item>({ items, keyOf, renderItem, itemWidth, height }: Props<Item>) {
  /** The active slide, counted on without end while one turns the ring. */
  const position = useSharedValue(0);
  const start = useSharedValue(0);

  // Two slides would leave a gap at the right while they change places.
  const ring = items.length === 2 ? [...items, ...items] : items;
  const count = ring.length;

  const turn = Gesture.Pan()
    .enabled(count > 1)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => {
      start.value = position.value;
    })
    .onUpdate(({ translationX }) => {
      position.value = start.value - translationX / itemWidth;
    })
    .onEnd(({ velocityX }) => {
      const target = Math.round(position.value - (velocityX * 0.15) / itemWidth);
      position.value = withSpring(target, { damping: 20, stiffness: 160, mass: 0.7 });
    });

  return (
    <GestureDetector gesture={turn} touchAction="pan-y">
      <View style={[styles.ring, { height }]}>
        {ring.map((item, place) => (
          <Slide
            key={`${keyOf(item)} ${place < items.length ? 'first' : 'again'}`}
            place={place}
            count={count}
            width={itemWidth}
            position={position}
          >
            {renderItem(item)}
          </Slide>
        ))}
      </View>
    </GestureDetector>
  );
}

interface SlideProps {
  place: number;
  count: number;
  width: number;
  position: SharedValue<number>;
  children: ReactNode;
}

function Slide({ place, count, width, position, children }: SlideProps) {
  const moving = useAnimatedStyle(() => {
    // From -1, just gone at the left, to the last place at the right.
    const steps = place - position.value + 1;
    const offset = count > 1 ? steps - Math.floor(steps / count) * count - 1 : 0;
    const scale = interpolate(Math.abs(offset), [0, 1], [1, 0.8], 'clamp');
    return { transform: [{ translateX: offset * width }, { scale }] };
  });
  return <Animated.View style={[styles.slide, { width }, moving]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  ring: { marginLeft: MARGIN },
  slide: { position: 'absolute', top: 0, bottom: 0, left: 0, paddingRight: 12, transformOrigin: 'left' },
});
