import { type ReactNode, useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { RotationContainer } from '@/components/ui/RotationContainer';

interface Props {
  isTop: boolean;
  /** Whether the deck has moved on to the next card. If this one wasn't swiped, it then flies away by itself. */
  isLeaving: boolean;
  /** Called as soon as the card has been thrown, while it still flies away. */
  onSwiped: () => void;
  children: ReactNode;
}

/** How far a throw must go, relative to the window's width. After a shorter one, the card springs back. */
const MIN_THROW = 0.32;
/** Makes fast throws count as longer: adds the distance that the finger would move in this many seconds. */
const MOMENTUM_TIME = 0.16;
const MIN_SPEED = 1100;
/** Milliseconds until a thrown card is gone, at most. */
const MAX_FLIGHT_TIME = 420;
/** Milliseconds without movement after which the finger counts as resting. */
const REST_TIME = 80;

const SPRING = { mass: 1, stiffness: 210, damping: 19 };
const TILT_SPRING = { mass: 0.9, stiffness: 130, damping: 11 };

/**
 * A card that can be thrown away in any direction. It follows the finger, tilts with the movement as if it had weight,
 * and springs back unless it is thrown. All of this runs on the UI thread; only the throw is reported to React.
 */
export function SwipeCard({ isTop, isLeaving, onSwiped, children }: Props) {
  const { width, height } = useWindowDimensions();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** In degrees. Depends on the speed of the finger. */
  const tilt = useSharedValue(0);
  /** 1 while the card is held, which makes it slightly larger. */
  const lift = useSharedValue(0);
  /** -1 if the touch began in the lower part of the window: the card then turns the other way. */
  const turnDirection = useSharedValue(1);
  const isGone = useSharedValue(false);
  const touchStart = useSharedValue({ x: 0, y: 0, at: 0 });
  const movedAt = useSharedValue(0);

  const drag = usePanGesture({
    enabled: isTop,
    testID: isTop ? 'top card' : 'other card',
    onBegin: (event) => {
      touchStart.set({ x: event.absoluteX, y: event.absoluteY, at: Date.now() });
      turnDirection.set(event.absoluteY > height * 0.55 ? -1 : 1);
      lift.set(withSpring(1, SPRING));
    },
    onActivate: () => movedAt.set(Date.now()),
    onUpdate: (event) => {
      if (isGone.get()) return;
      movedAt.set(Date.now());
      x.set(event.translationX);
      y.set(event.translationY);
      tilt.set(withSpring(Math.max(-13, Math.min(13, event.velocityX / 110)), TILT_SPRING));
    },
    onDeactivate: (event) => {
      if (isGone.get()) return;
      const speed = { x: event.velocityX, y: event.velocityY };
      const now = Date.now();
      if (now - movedAt.get() > REST_TIME) {
        // The finger has come to rest, but browsers still report its earlier speed.
        speed.x = speed.y = 0;
      } else if (!speed.x && !speed.y) {
        // If a slow phone got too few events to know the speed of a short flick, use the average since the touch began.
        const { x: fromX, y: fromY, at } = touchStart.get();
        const seconds = Math.max(now - at, 16) / 1000;
        speed.x = (event.absoluteX - fromX) / seconds;
        speed.y = (event.absoluteY - fromY) / seconds;
      }
      const aimX = event.translationX + speed.x * MOMENTUM_TIME;
      const aimY = event.translationY + speed.y * MOMENTUM_TIME;
      const aim = Math.hypot(aimX, aimY);
      if (aim < width * MIN_THROW) {
        x.set(withSpring(0, { ...SPRING, velocity: speed.x }));
        y.set(withSpring(0, { ...SPRING, velocity: speed.y }));
        return;
      }
      isGone.set(true);
      const distance = Math.hypot(width, height);
      const flightSpeed = Math.max(MIN_SPEED, Math.hypot(speed.x, speed.y));
      const duration = Math.min(MAX_FLIGHT_TIME, (distance / flightSpeed) * 1000);
      const flight = { duration, easing: Easing.out(Easing.quad) };
      x.set(withTiming(event.translationX + (aimX / aim) * distance, flight));
      y.set(withTiming(event.translationY + (aimY / aim) * distance, flight));
      scheduleOnRN(onSwiped);
    },
    onFinalize: () => {
      tilt.set(withSpring(0, TILT_SPRING));
      lift.set(withSpring(0, SPRING));
    },
  });

  useEffect(() => {
    if (!isLeaving || isGone.get()) return;
    isGone.set(true);
    x.set(withTiming(-Math.hypot(width, height), { duration: MAX_FLIGHT_TIME }));
  }, [isLeaving]);

  const cardStyle = useAnimatedStyle(() => ({
    transform: [
      { perspective: 1100 },
      { translateX: x.get() },
      { translateY: y.get() },
      { rotate: `${(x.get() / width) * 11 * turnDirection.get() + tilt.get() * 0.55}deg` },
      { rotateY: `${tilt.get()}deg` },
      { scale: 1 + 0.035 * lift.get() },
    ],
  }));

  return (
    <GestureDetector gesture={drag}>
      <RotationContainer pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <Animated.View pointerEvents={isTop ? 'auto' : 'none'} style={[styles.card, cardStyle]}>
          {children}
        </Animated.View>
      </RotationContainer>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
