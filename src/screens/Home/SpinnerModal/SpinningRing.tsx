import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { SpinnerItem } from '@/data/records';
import { useIsShown } from '@/navigation/navigator';
import { hasHomeIndicator } from '@/platform/device';
import { openSpinnerPrize } from '@/routes/home';
import { prizeToast } from './orders';
import { createRing, TILE_COUNT, tileOf } from './ring';

const SIZE = 1200;
/** Distance from the center of the ring to the center of a tile, in points. */
const RADIUS = 493;
/** How far the ring rotates, in degrees. After five and a half turns, the tile from the bottom is at the top. */
const ROTATION = -1980;

interface Props {
  items: readonly SpinnerItem[];
  prizeId: number;
}

/**
 * One spin: fades in, rotates until the prize is at the top, and opens the prize's screen. With reduced motion, the
 * prize is at the top from the start, but its screen opens no earlier. If the user leaves the wheel before that, a
 * toast shows the prize.
 */
export function SpinningRing({ items, prizeId }: Props) {
  const [ring] = useState(() => createRing(items, prizeId));
  const dispatch = useAppDispatch();
  const isCancelled = useAppSelector(({ screens }) => screens.home.Home.cancelled);
  const isMotionReduced = useReducedMotion();
  const opacity = useSharedValue(0);
  const progress = useSharedValue(0);

  /**
   * Whether the prize's screen has opened. It is due as soon as the ring stops, but waits until the wheel is visible: a
   * link may have opened another screen above it.
   */
  const prize = useRef<'spinning' | 'due' | 'shown'>('spinning');
  const isShown = useIsShown();

  const showPrize = useEffectEvent(() => {
    if (prize.current !== 'due' || !isShown || isCancelled) return;
    prize.current = 'shown';
    openSpinnerPrize(ring.flatMap((item) => item ?? []));
    opacity.value = withDelay(300, withTiming(0, { duration: 1 }));
  });

  useEffect(() => {
    if (isShown) showPrize();
  }, [isShown]);

  const leave = useEffectEvent(() => {
    if (prize.current !== 'shown') dispatch(prizeToast(items, prizeId));
  });

  useEffect(() => {
    const stop = () => {
      prize.current = 'due';
      showPrize();
    };
    opacity.value = withTiming(1, { duration: 250, easing: Easing.bezier(0.42, 0, 1, 1) });
    progress.value = withDelay(
      250,
      withTiming(1, { duration: 2000, easing: Easing.bezier(0, 0.47, 0, 1.04) }, (isFinished) => {
        'worklet';
        if (isFinished) scheduleOnRN(stop);
      }),
      ReduceMotion.Never,
    );
    return () => leave();
  }, []);

  const turning = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ rotate: `${(isMotionReduced ? 1 : progress.value) * ROTATION}deg` }],
  }));
  return (
    <Animated.View style={[styles.ring, turning]}>
      {ring.map((item, index) => {
        const turn = {
          transform: [{ rotate: `${(-360 / TILE_COUNT) * index}deg` }, { translateY: -RADIUS }],
        };
        const source = tileOf(item);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the ring's tiles never change their order, and items repeat
          <View key={index} style={[styles.tile, turn]}>
            {source && <PlatformImage source={source} contentFit="contain" style={styles.image} />}
          </View>
        );
      })}
    </Animated.View>
  );
}

const TILE = { width: 110, height: 180 };

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: hasHomeIndicator ? 110 : 75,
    left: '50%',
    width: SIZE,
    height: SIZE,
    marginLeft: -SIZE / 2,
  },
  tile: { position: 'absolute', top: (SIZE - TILE.height) / 2, left: (SIZE - TILE.width) / 2, ...TILE },
  image: { flex: 1 },
});
