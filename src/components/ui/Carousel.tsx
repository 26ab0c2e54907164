import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
// biome-ignore lint/suspicious/noDeprecatedImports: usePanGesture needs version 3.4: in browsers, 3.3 drops touchAction, and the page wouldn't scroll from here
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
  /** From the window's left edge to the chosen item; without it that one stands in the middle. */
  left?: number;
  /** Place and look of an item so many steps to the right of the chosen one; a worklet. */
  lookAt: (steps: number) => ViewStyle;
  /** After the last item comes the first again. */
  isRing?: boolean;
  initialIndex?: number;
  /** Chooses the next one by itself after so many milliseconds, as long as no finger does. For rings. */
  turnsEvery?: number;
  /** Told which item has been chosen, as soon as the finger has let go. */
  onChange?: (index: number) => void;
}

/** Steps to each side within which items are drawn. A fling leads half as far. */
const REACH = 4;

/** Points at the window's edge, whose swipe leads back or opens the side menu. */
const EDGE = 20;

const SPRING = { damping: 20, stiffness: 160, mass: 0.7 };

/** Items side by side over the window's width, one of them chosen by swiping. */
export function Carousel<Item>({
  items,
  keyOf,
  renderItem,
  itemWidth,
  height,
  left,
  lookAt,
  isRing = false,
  initialIndex = 0,
  turnsEvery,
  onChange,
}: Props<Item>) {
  const { width } = useWindowDimensions();
  const [chosen, setChosen] = useState(initialIndex);
  /** The chosen item, counted on without end while one turns the ring. */
  const position = useSharedValue(initialIndex);
  const start = useSharedValue(0);
  const isHeld = useSharedValue(false);

  // A short ring is repeated, or there would be a gap where an item changes sides.
  const rounds = isRing && items.length > 1 ? Math.ceil(REACH / items.length) : 1;
  const places = Array.from({ length: rounds }, () => items).flat();
  const count = places.length;
  const ringLength = isRing ? count : 0;

  const choose = (target: number) => {
    setChosen(target);
    onChange?.(((target % items.length) + items.length) % items.length);
  };

  const turn = Gesture.Pan()
    .enabled(count > 1)
    .withTestId('carousel')
    .hitSlop({ left: -EDGE })
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => {
      start.value = position.value;
      isHeld.value = true;
    })
    .onUpdate(({ translationX }) => {
      position.value = start.value - translationX / itemWidth;
    })
    .onEnd(({ velocityX }) => {
      const fling = Math.max(-REACH / 2, Math.min(REACH / 2, (-velocityX * 0.15) / itemWidth));
      const aim = Math.round(position.value + fling);
      const target = isRing ? aim : Math.max(0, Math.min(count - 1, aim));
      position.value = withSpring(target, SPRING);
      scheduleOnRN(choose, target);
    })
    .onFinalize(() => {
      isHeld.value = false;
    });

  const step = (steps: number) => {
    const target = isRing ? chosen + steps : Math.max(0, Math.min(count - 1, chosen + steps));
    position.value = withSpring(target, SPRING);
    choose(target);
  };

  const isShown = useIsShown();
  const isCalm = useReducedMotion();
  const turnsNow = turnsEvery !== undefined && count > 1 && isShown && !isCalm;
  useEffect(() => {
    if (!turnsNow) return;
    const timer = setInterval(() => {
      if (isHeld.value) return;
      position.value = withSpring(chosen + 1, SPRING);
      setChosen(chosen + 1);
    }, turnsEvery);
    return () => clearInterval(timer);
  }, [turnsNow, turnsEvery, chosen, position, isHeld]);

  const drawItem = withItemErrorBoundary(renderItem);
  const front = left ?? (width - itemWidth) / 2;
  return (
    // The page beneath may scroll up and down.
    <GestureDetector gesture={turn} touchAction="pan-y">
      {/* Over the whole width: on phones a gesture starts only on its own view, not on what reaches beyond. */}
      <View style={{ height }}>
        {places.map((item, place) => {
          const steps = stepsTo(place, chosen, ringLength);
          const edge = front + steps * itemWidth;
          return (
            Math.abs(steps) <= REACH && (
              <Slide
                key={`${keyOf(item)} ${Math.floor(place / items.length)}`}
                place={place}
                position={position}
                ringLength={ringLength}
                left={front}
                width={itemWidth}
                lookAt={lookAt}
              >
                <Coverable isCovered={edge >= width || edge + itemWidth <= 0} style={styles.content}>
                  {drawItem(item)}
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

/** From the position to a place; in a ring the shorter way round. */
function stepsTo(place: number, position: number, ringLength: number): number {
  'worklet';
  const steps = place - position;
  return ringLength > 0 ? steps - Math.round(steps / ringLength) * ringLength : steps;
}

interface SlideProps {
  place: number;
  position: SharedValue<number>;
  /** 0 for a row, which has ends. */
  ringLength: number;
  /** Where the chosen item stands. */
  left: number;
  width: number;
  lookAt: (steps: number) => ViewStyle;
  children: ReactNode;
}

function Slide({ place, position, ringLength, left, width, lookAt, children }: SlideProps) {
  const look = useAnimatedStyle(() => lookAt(stepsTo(place, position.value, ringLength)));
  return <Animated.View style={[styles.slide, { left, width }, look]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  slide: { position: 'absolute', top: 0, bottom: 0 },
  content: { flex: 1 },
  next: { right: 0 },
});
