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
import { createRing, PLACES, tileOf } from './ring';

const SIZE = 1200;
/** From the middle of the ring to the middle of a tile. */
const RADIUS = 493;
/** Five and a half turns bring the place opposite to the top. */
const WAY = -1980;

interface Props {
  items: readonly SpinnerItem[];
  prizeId: number;
}

/**
 * One turn: fades in, turns until the prize stands at the top, and hands over to the prize's screen. With reduced
 * motion the prize stands there from the start, and its screen comes as late as ever. Whoever leaves before that is
 * told of it.
 */
export function TurningRing({ items, prizeId }: Props) {
  const [ring] = useState(() => createRing(items, prizeId));
  const dispatch = useAppDispatch();
  const isCancelled = useAppSelector(({ screens }) => screens.home.Home.cancelled);
  const isCalm = useReducedMotion();
  const opacity = useSharedValue(0);
  const progress = useSharedValue(0);

  /** It is due from the end of the turn until the wheel is in sight: a link may have led away from it meanwhile. */
  const prize = useRef<'coming' | 'due' | 'shown'>('coming');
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
    transform: [{ rotate: `${(isCalm ? 1 : progress.value) * WAY}deg` }],
  }));
  return (
    <Animated.View style={[styles.ring, turning]}>
      {ring.map((item, place) => {
        const turn = { transform: [{ rotate: `${(-360 / PLACES) * place}deg` }, { translateY: -RADIUS }] };
        const source = tileOf(item);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a ring's places never change, and items repeat
          <View key={place} style={[styles.tile, turn]}>
            {source && <PlatformImage source={source} contentFit="contain" style={styles.picture} />}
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
  picture: { flex: 1 },
});
