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
  /** Only the top card can be taken. */
  isTop: boolean;
  /** It goes by itself where nobody has thrown it. */
  isLeaving: boolean;
  /** The card has been thrown and is on its way out. */
  onSwiped: () => void;
  children: ReactNode;
}

/** How far a throw must lead, as a part of the window's width. */
const FAR_ENOUGH = 0.32;
/** Seconds that a throw's speed is counted on. */
const FORESIGHT = 0.16;
const SLOWEST = 1100;
const LONGEST_FLIGHT = 420;
/** Milliseconds without a movement, after which the finger rests. */
const REST = 80;

const BACK = { mass: 1, stiffness: 210, damping: 19 };
const HANG = { mass: 0.9, stiffness: 130, damping: 11 };

/**
 * A card in the hand: it follows the finger, hangs behind its movement as something with weight does, and
 * springs back unless it is thrown. All of it runs beside React, which hears only of the throw.
 */
export function SwipeCard({ isTop, isLeaving, onSwiped, children }: Props) {
  const { width, height } = useWindowDimensions();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** Degrees, from the speed of the hand. */
  const hang = useSharedValue(0);
  /** 1 while it is held. */
  const lift = useSharedValue(0);
  /** A card held below its middle turns the other way. */
  const side = useSharedValue(1);
  const isGone = useSharedValue(false);
  const taken = useSharedValue({ x: 0, y: 0, at: 0 });
  const movedAt = useSharedValue(0);

  const drag = usePanGesture({
    enabled: isTop,
    testID: isTop ? 'top card' : 'other card',
    onBegin: (event) => {
      taken.set({ x: event.absoluteX, y: event.absoluteY, at: Date.now() });
      side.set(event.absoluteY > height * 0.55 ? -1 : 1);
      lift.set(withSpring(1, BACK));
    },
    onActivate: () => movedAt.set(Date.now()),
    onUpdate: (event) => {
      if (isGone.get()) return;
      movedAt.set(Date.now());
      x.set(event.translationX);
      y.set(event.translationY);
      hang.set(withSpring(Math.max(-13, Math.min(13, event.velocityX / 110)), HANG));
    },
    onDeactivate: (event) => {
      if (isGone.get()) return;
      const speed = { x: event.velocityX, y: event.velocityY };
      const now = Date.now();
      if (now - movedAt.get() > REST) {
        // The browser still knows the speed that the finger had.
        speed.x = speed.y = 0;
      } else if (!speed.x && !speed.y) {
        // A slow phone sees too few points of a short flick to tell its speed.
        const { x: fromX, y: fromY, at } = taken.get();
        const seconds = Math.max(now - at, 16) / 1000;
        speed.x = (event.absoluteX - fromX) / seconds;
        speed.y = (event.absoluteY - fromY) / seconds;
      }
      const aimX = event.translationX + speed.x * FORESIGHT;
      const aimY = event.translationY + speed.y * FORESIGHT;
      const aim = Math.hypot(aimX, aimY);
      if (aim < width * FAR_ENOUGH) {
        x.set(withSpring(0, { ...BACK, velocity: speed.x }));
        y.set(withSpring(0, { ...BACK, velocity: speed.y }));
        return;
      }
      isGone.set(true);
      const distance = Math.hypot(width, height);
      const pace = Math.max(SLOWEST, Math.hypot(speed.x, speed.y));
      const duration = Math.min(LONGEST_FLIGHT, (distance / pace) * 1000);
      const flight = { duration, easing: Easing.out(Easing.quad) };
      x.set(withTiming(event.translationX + (aimX / aim) * distance, flight));
      y.set(withTiming(event.translationY + (aimY / aim) * distance, flight));
      scheduleOnRN(onSwiped);
    },
    onFinalize: () => {
      hang.set(withSpring(0, HANG));
      lift.set(withSpring(0, BACK));
    },
  });

  useEffect(() => {
    if (!isLeaving || isGone.get()) return;
    isGone.set(true);
    x.set(withTiming(-Math.hypot(width, height), { duration: LONGEST_FLIGHT }));
  }, [isLeaving]);

  const place = useAnimatedStyle(() => ({
    transform: [
      { perspective: 1100 },
      { translateX: x.get() },
      { translateY: y.get() },
      { rotate: `${(x.get() / width) * 11 * side.get() + hang.get() * 0.55}deg` },
      { rotateY: `${hang.get()}deg` },
      { scale: 1 + 0.035 * lift.get() },
    ],
  }));

  return (
    <GestureDetector gesture={drag}>
      <RotationContainer pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <Animated.View pointerEvents={isTop ? 'auto' : 'none'} style={[styles.card, place]}>
          {children}
        </Animated.View>
      </RotationContainer>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
