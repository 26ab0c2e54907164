/*
 * Shows the map of a match as a box that turns into view, with something on either side of it. The
 * row is static apart from what `RotationContainer` does; the box has its own delayed entrance,
 * `turningUp`. The picture fills the box, and the name is drawn after it and therefore on top.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { RotationContainer } from '@/components/ui/RotationContainer';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  name?: string;
  image?: ComponentProps<typeof PlatformImage>['source'];
  /** Shown left and right of the map, such as each side's bonus on it. */
  beside?: [first: ReactNode, second: ReactNode];
}

/**
 * The lines stand in only if `beside` is undefined. A caller who passes it replaces both sides,
 * and can pass null for a side that should stay empty.
 */
export function MapBox({
  name,
  image,
  beside: [first, second] = [<Line key="first" />, <Line key="second" />],
}: Props) {
  return (
    <RotationContainer style={styles.row}>
      {first}
      <Animated.View style={[styles.box, turningUp]}>
        <PlatformImage source={image} contentFit="cover" style={StyleSheet.absoluteFill} />
        <PrintedText numberOfLines={2} style={styles.name}>
          {name}
        </PrintedText>
      </Animated.View>
      {second}
    </RotationContainer>
  );
}

/**
 * Takes up the free width next to the box, so two of them keep it in the middle.
 */
const Line = () => <View style={styles.line} />;

/**
 * Starts edge-on at 90 degrees and lies flat after 1300 + 500 = 1800 ms. The "backwards" fill mode
 * applies the first keyframe during the delay; without it, the box would be visible for 1.3
 * seconds, vanish and then turn in. `perspective` comes before the rotation so that the turn has
 * depth.
 */
const turningUp = {
  animationName: css.keyframes({
    from: { opacity: 0, transform: [{ perspective: 600 }, { rotateY: '90deg' }] },
    to: { opacity: 1, transform: [{ perspective: 600 }, { rotateY: '0deg' }] },
  }),
  animationDuration: 500,
  animationDelay: 1300,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'backwards',
} as const;

/**
 * The clipping in `box` gives the picture its rounded corners. The name may be up to 94% of 165
 * wide, about 155, so that some of the picture stays visible beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
  line: { flex: 1, height: 1, backgroundColor: colors.transwhite20 },
  box: {
    width: 165,
    height: 95,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.midPurple,
  },
  name: {
    ...texts.figure,
    maxWidth: '94%',
    paddingVertical: space.xs,
    paddingHorizontal: space.s,
    borderRadius: corner.card,
    overflow: 'hidden',
    backgroundColor: colors.darkPurple75,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
