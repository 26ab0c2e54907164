import { type ReactNode, useState } from 'react';
import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
// biome-ignore lint/suspicious/noDeprecatedImports: with usePanGesture, version 3.3 ignores touchAction in browsers, and users couldn't scroll the page by swiping here
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/translations/t';
import { ScreenReaderButton } from './ScreenReaderButton';

interface Props {
  front: ReactNode;
  back: ReactNode;
}

/** How far a finger has to move to turn the card over completely, as a fraction of the window's width. */
const FLIP_DISTANCE = 0.75;
/** When the finger lets go, the card lands on the side where it would be after this many seconds at the same speed. */
const LOOKAHEAD = 0.12;
/** A finger that moves this many points sideways drags the card, instead of tapping it. */
const DRAG_START = 10;
/** A finger that first moves this many points up or down scrolls instead. */
const SCROLL_START = 14;

/**
 * Taps are ignored for this many milliseconds after the card has appeared. They may be the second tap of a double tap
 * on the button that opened it.
 */
const DOUBLE_TAP = 600;

const SPRING = { mass: 1, stiffness: 120, damping: 17 };

const isInBrowser = Platform.OS === 'web';

/** Returns the style of one side of the card. `turn` counts half turns: at 0, this side faces the user. */
function sideAt(turn: number) {
  'worklet';
  const isVisible = Math.cos(turn * Math.PI) > 0;
  // The hidden side must not catch touches that are meant for the visible one.
  return {
    opacity: isVisible ? 1 : 0,
    zIndex: isVisible ? 1 : 0,
    pointerEvents: isVisible ? ('auto' as const) : ('none' as const),
    // In browsers, buttons on the hidden side must not get the keyboard focus either.
    ...(isInBrowser && { visibility: isVisible ? 'inherit' : 'hidden' }),
    transform: [
      { perspective: 1300 },
      { rotateY: `${turn * 180}deg` },
      // Shrink the card while it turns, so that the edge closer to the user stays on the screen.
      { scale: 1 - 0.1 * Math.abs(Math.sin(turn * Math.PI)) },
    ],
  };
}

/** The animation runs without React, which only learns about the new side once the card has stopped. */
export function FlipCard({ front, back }: Props) {
  const { width } = useWindowDimensions();
  /** How far the card has been turned, in half turns. At even numbers, the front is visible. */
  const turn = useSharedValue(0);
  const turnAtStart = useSharedValue(0);
  const wasDragged = useSharedValue(false);
  const [isTurned, setIsTurned] = useState(false);

  const settle = (side: number, velocity: number) => {
    'worklet';
    turn.set(
      withSpring(side, { ...SPRING, velocity }, (isAtRest) => {
        if (isAtRest) scheduleOnRN(setIsTurned, side % 2 !== 0);
      }),
    );
  };

  const halfTurn = width * FLIP_DISTANCE;
  const drag = Gesture.Pan()
    .withTestId('card')
    .activeOffsetX([-DRAG_START, DRAG_START])
    .failOffsetY([-SCROLL_START, SCROLL_START])
    .onBegin(() => wasDragged.set(false))
    .onStart((event) => {
      wasDragged.set(true);
      turnAtStart.set(turn.get() - event.translationX / halfTurn);
    })
    .onUpdate((event) => turn.set(turnAtStart.get() + event.translationX / halfTurn))
    .onEnd((event) => {
      const speed = event.velocityX / halfTurn;
      const start = Math.round(turnAtStart.get());
      const aim = Math.round(turn.get() + speed * LOOKAHEAD);
      settle(Math.max(start - 1, Math.min(start + 1, aim)), speed);
    });

  const [openedAt] = useState(() => performance.now());
  const turnOver = () => {
    if (performance.now() - openedAt < DOUBLE_TAP) return;
    // With a mouse, a drag also ends in a click.
    if (!wasDragged.get()) settle(Math.round(turn.get()) + 1, 0);
  };

  const frontStyle = useAnimatedStyle(() => sideAt(turn.get()));
  const backStyle = useAnimatedStyle(() => sideAt(turn.get() + 1));

  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View style={styles.card}>
        <Animated.View aria-hidden={isTurned} style={frontStyle}>
          <Pressable accessible={false} tabIndex={-1} onPress={turnOver}>
            {front}
          </Pressable>
        </Animated.View>
        <Animated.View aria-hidden={!isTurned} style={[styles.back, backStyle]}>
          <Pressable accessible={false} tabIndex={-1} onPress={turnOver}>
            {back}
          </Pressable>
        </Animated.View>
        <ScreenReaderButton
          label={t('button_turnOver', 'Turn over')}
          onPress={turnOver}
          style={styles.screenReaderButton}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  back: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  screenReaderButton: { bottom: 0 },
});
