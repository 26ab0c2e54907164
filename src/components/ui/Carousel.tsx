import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
// biome-ignore lint/suspicious/noDeprecatedImports: with usePanGesture, version 3.3 ignores touchAction in browsers, and users couldn't scroll the page by swiping here
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Coverable, useIsShown } from '@/navigation/navigator';
import { t } from '@/translations/t';
import { withItemErrorBoundary } from './ItemErrorBoundary';
import { ScreenReaderButton } from './ScreenReaderButton';

interface Props<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  renderItem: (item: Item) => ReactNode;
  itemWidth: number;
  height: number;
  /** Distance between the left edge of the window and the selected item. By default, that item is centered. */
  left?: number;
  /**
   * Returns the style of an item that is this many steps to the right of the selected one. While the user swipes, the
   * steps are fractions. All items are placed on the selected one, so move them aside with `translateX`. Must be a
   * worklet.
   */
  styleAt: (steps: number) => ViewStyle;
  /** Continues with the first item after the last one. */
  isRing?: boolean;
  initialIndex?: number;
  /** Milliseconds after which the next item is selected automatically, without calling `onChange`. Only for rings. */
  autoplayInterval?: number;
  /** Called when the user selects an item, before it has moved into place. */
  onChange?: (index: number) => void;
}

/** How many items are rendered on each side of the selected one. A fling moves at most half as far. */
const ITEMS_PER_SIDE = 4;

/**
 * The carousel ignores swipes that start this close to the left edge of the window, in points: they may go back or open
 * the side menu.
 */
const EDGE_WIDTH = 20;

const SPRING = { damping: 20, stiffness: 160, mass: 0.7 };

export function Carousel<Item>({
  items,
  keyOf,
  renderItem,
  itemWidth,
  height,
  left,
  styleAt,
  isRing = false,
  initialIndex = 0,
  autoplayInterval,
  onChange,
}: Props<Item>) {
  const { width } = useWindowDimensions();
  const [selected, setSelected] = useState(initialIndex);
  /** In a ring, the position keeps counting after the last item, and below 0 before the first. */
  const position = useSharedValue(initialIndex);
  const start = useSharedValue(0);
  const isDragging = useSharedValue(false);

  // Repeat the items of a short ring. Otherwise, an item that moves from one end to the other would leave a gap.
  const copies = isRing && items.length > 1 ? Math.ceil(ITEMS_PER_SIDE / items.length) : 1;
  const slots = Array.from({ length: copies }, () => items).flat();
  const count = slots.length;
  const ringLength = isRing ? count : 0;

  const select = (target: number) => {
    setSelected(target);
    onChange?.(((target % items.length) + items.length) % items.length);
  };

  const swipe = Gesture.Pan()
    .enabled(count > 1)
    .withTestId('carousel')
    .hitSlop({ left: -EDGE_WIDTH })
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => {
      start.value = position.value;
      isDragging.value = true;
    })
    .onUpdate(({ translationX }) => {
      position.value = start.value - translationX / itemWidth;
    })
    .onEnd(({ velocityX }) => {
      const fling = Math.max(
        -ITEMS_PER_SIDE / 2,
        Math.min(ITEMS_PER_SIDE / 2, (-velocityX * 0.15) / itemWidth),
      );
      const aim = Math.round(position.value + fling);
      const target = isRing ? aim : Math.max(0, Math.min(count - 1, aim));
      position.value = withSpring(target, SPRING);
      scheduleOnRN(select, target);
    })
    .onFinalize(() => {
      isDragging.value = false;
    });

  const step = (steps: number) => {
    const target = isRing ? selected + steps : Math.max(0, Math.min(count - 1, selected + steps));
    position.value = withSpring(target, SPRING);
    select(target);
  };

  const isShown = useIsShown();
  const isMotionReduced = useReducedMotion();
  const isAutoplaying = autoplayInterval !== undefined && count > 1 && isShown && !isMotionReduced;
  useEffect(() => {
    if (!isAutoplaying) return;
    const timer = setInterval(() => {
      if (isDragging.value) return;
      position.value = withSpring(selected + 1, SPRING);
      setSelected(selected + 1);
    }, autoplayInterval);
    return () => clearInterval(timer);
  }, [isAutoplaying, autoplayInterval, selected, position, isDragging]);

  const renderSafely = withItemErrorBoundary(renderItem);
  const selectedLeft = left ?? (width - itemWidth) / 2;
  return (
    // In browsers, vertical swipes still scroll the page.
    <GestureDetector gesture={swipe} touchAction="pan-y">
      {/* As wide as the window, and not as one item: on phones, swipes that start outside of this view are ignored. */}
      <View style={{ height }}>
        {slots.map((item, index) => {
          const steps = stepsTo(index, selected, ringLength);
          const itemLeft = selectedLeft + steps * itemWidth;
          return (
            Math.abs(steps) <= ITEMS_PER_SIDE && (
              <Slide
                key={`${keyOf(item)} ${Math.floor(index / items.length)}`}
                index={index}
                position={position}
                ringLength={ringLength}
                left={selectedLeft}
                width={itemWidth}
                styleAt={styleAt}
              >
                <Coverable isCovered={itemLeft >= width || itemLeft + itemWidth <= 0} style={styles.content}>
                  {renderSafely(item)}
                </Coverable>
              </Slide>
            )
          );
        })}
        {count > 1 && (
          <>
            <ScreenReaderButton label={t('button_previousItem', 'Previous item')} onPress={() => step(-1)} />
            <ScreenReaderButton
              label={t('button_nextItem', 'Next item')}
              onPress={() => step(1)}
              style={styles.next}
            />
          </>
        )}
      </View>
    </GestureDetector>
  );
}

/** Returns the distance from the position to an item. In a ring, that is the shorter way around. */
function stepsTo(index: number, position: number, ringLength: number): number {
  'worklet';
  const steps = index - position;
  return ringLength > 0 ? steps - Math.round(steps / ringLength) * ringLength : steps;
}

interface SlideProps {
  index: number;
  position: SharedValue<number>;
  /** Number of slots in a ring. 0 for a row, which has ends. */
  ringLength: number;
  left: number;
  width: number;
  styleAt: (steps: number) => ViewStyle;
  children: ReactNode;
}

function Slide({ index, position, ringLength, left, width, styleAt, children }: SlideProps) {
  const animatedStyle = useAnimatedStyle(() => styleAt(stepsTo(index, position.value, ringLength)));
  return <Animated.View style={[styles.slide, { left, width }, animatedStyle]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  slide: { position: 'absolute', top: 0, bottom: 0 },
  content: { flex: 1 },
  next: { right: 0 },
});
