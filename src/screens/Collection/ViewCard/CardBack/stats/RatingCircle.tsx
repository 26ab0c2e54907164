/*
 * Shows the rating as a number inside a ring that fills up when it appears. `ProgressRing` gets
 * `FillingArc` as the component for its arc, which animates the offset of the arc's dash.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Circle, type CircleProps } from 'react-native-svg';
import { ProgressRing } from '@/components/ui/ProgressRing';
import { space } from '@/theme/scale';
import { PrintedText as Text } from '@/theme/Text';
import type { StatsLook } from './looks';

/**
 * Used for the ring and for the box around it, which keeps the texts centred in the ring.
 */
const SIZE = 120;

/**
 * `rating` must be a finite number. Only the printed number is rounded and limited: for 104 it
 * shows 100, but the ring still receives 104.
 */
export function RatingCircle({ rating, look }: { rating: number; look: StatsLook }) {
  return (
    <View style={styles.circle}>
      <ProgressRing percentage={rating} size={SIZE} width={8} {...look.ring} Arc={FillingArc} />
      <Text style={[styles.title, look.ratingTitle]}>RATING</Text>
      <Text style={look.rating}>{Math.min(Math.round(rating), 100)}</Text>
    </View>
  );
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

function FillingArc(props: CircleProps) {
  // The dash array may be a single value or a list. Its first entry is the length of the visible
  // dash.
  const [length] = [props.strokeDasharray].flat();
  // An offset as long as the dash hides it, and 0 shows it in full. Only the first render sets
  // this start value.
  const missing = useSharedValue(Number(length));
  // `missing` stays the same object, so the animation runs once, after mounting.
  useEffect(() => {
    missing.value = withTiming(0, { duration: FILLING, easing: Easing.out(Easing.cubic) });
  }, [missing]);
  const filling = useAnimatedProps(() => ({ strokeDashoffset: missing.value }));
  return <AnimatedCircle {...props} animatedProps={filling} />;
}

/**
 * In milliseconds, as long as the animation in `ScoreBar`.
 */
const FILLING = 700;

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    marginVertical: space.page,
  },
  title: { position: 'absolute', fontSize: 10 },
});
