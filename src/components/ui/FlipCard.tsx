import { type ReactNode, useState } from 'react';
import { Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
// biome-ignore lint/suspicious/noDeprecatedImports: usePanGesture needs version 3.4: in browsers, 3.3 drops touchAction, and the page wouldn't scroll from here
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/translations/t';
import { ScreenReaderButton } from './ScreenReaderButton';

interface Props {
  front: ReactNode;
  back: ReactNode;
}

/** The part of the window's width that a finger crosses while the card turns over. */
const REACH = 0.75;
/** Seconds that the speed of the finger is counted on. */
const FORESIGHT = 0.12;
/** Points that tell a turn from a tap, and from a back that is scrolled. */
const SIDEWAYS = 10;
const UPWARD = 14;

/** Milliseconds in which the rest of a double tap on what has opened the card may still come. */
const BURST = 600;

const SPRING = { mass: 1, stiffness: 120, damping: 17 };

const isInBrowser = Platform.OS === 'web';

/** One side of the card; `turn` counts half turns from where this side is in front. */
function sideAt(turn: number) {
  'worklet';
  const isInFront = Math.cos(turn * Math.PI) > 0;
  // A side that is out of sight must not take the touches of the one in front.
  return {
    opacity: isInFront ? 1 : 0,
    zIndex: isInFront ? 1 : 0,
    pointerEvents: isInFront ? ('auto' as const) : ('none' as const),
    // Nor the browser's keyboard.
    ...(isInBrowser && { visibility: isInFront ? 'inherit' : 'hidden' }),
    transform: [
      { perspective: 1300 },
      { rotateY: `${turn * 180}deg` },
      // Held a little away, so that the near edge stays on the screen.
      { scale: 1 - 0.1 * Math.abs(Math.sin(turn * Math.PI)) },
    ],
  };
}

/**
 * A card with two sides. It follows a finger that moves sideways and turns over at a tap; what is touchable on the
 * side in front stays so. All of it runs beside React, which hears of it when the card has come to rest.
 */
export function FlipCard({ front, back }: Props) {
  const { width } = useWindowDimensions();
  /** In half turns: at even numbers the front is seen. */
  const turn = useSharedValue(0);
  const grip = useSharedValue(0);
  const wasDragged = useSharedValue(false);
  /** For screen readers. */
  const [isTurned, setIsTurned] = useState(false);

  const settle = (side: number, velocity: number) => {
    'worklet';
    turn.set(
      withSpring(side, { ...SPRING, velocity }, (isAtRest) => {
        if (isAtRest) scheduleOnRN(setIsTurned, side % 2 !== 0);
      }),
    );
  };

  const halfTurn = width * REACH;
  const drag = Gesture.Pan()
    .withTestId('card')
    .activeOffsetX([-SIDEWAYS, SIDEWAYS])
    .failOffsetY([-UPWARD, UPWARD])
    .onBegin(() => wasDragged.set(false))
    .onStart((event) => {
      wasDragged.set(true);
      grip.set(turn.get() - event.translationX / halfTurn);
    })
    .onUpdate((event) => turn.set(grip.get() + event.translationX / halfTurn))
    .onEnd((event) => {
      const speed = event.velocityX / halfTurn;
      const start = Math.round(grip.get());
      const aim = Math.round(turn.get() + speed * FORESIGHT);
      settle(Math.max(start - 1, Math.min(start + 1, aim)), speed);
    });

  const [openedAt] = useState(() => performance.now());
  const turnOver = () => {
    if (performance.now() - openedAt < BURST) return;
    // With a mouse the end of a drag is a click as well.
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
          style={styles.spoken}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  back: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  spoken: { bottom: 0 },
});
