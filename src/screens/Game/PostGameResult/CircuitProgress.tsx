/*
 * Shows how far the user has come against a circuit opponent, as a row of linked circles with a
 * check in each won one. After a won match, the circles and the links between won ones appear one
 * after another. If that win beats the opponent, the row then fades out, a "DEFEATED!" banner
 * takes its place for a moment, and the row returns. After a loss, the same row is drawn at once,
 * without animations.
 */
import checkIcon from '@assets/images/icons/check_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated, { css, cubicBezier } from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { StageData } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { isSeriesWon, seriesOf } from './series';

interface Props {
  stageData: StageData;
  /**
   * The result of the match that was just played, not of the series.
   */
  didWin: boolean;
}

export function CircuitProgress({ stageData, didWin }: Props) {
  // An unknown number of wins is drawn as 0. `isSeriesWon` reads the stage itself and treats
  // unknown as not won.
  const { won = 0 } = seriesOf(stageData);
  // If `bestOf` is 0 or missing, `legacyWinsTotal` gives the number of circles.
  const { bestOf, legacyWinsTotal, teamLogo, teamName } = stageData;
  const circles = Array.from({ length: bestOf || legacyWinsTotal }, (_, index) => index);
  // Check `didWin` too: users can play against a beaten opponent again, and lose.
  const isBeaten = didWin && isSeriesWon(stageData);
  // The row is read out as one image. Its label caps the wins at the number of circles: 5 wins
  // with 3 circles are read as 3 of 3.
  return (
    <View style={styles.container}>
      <Animated.View style={[styles.block, isBeaten && hiddenDuringBanner]}>
        {teamLogo && (
          <PlatformImage source={imageSource(teamLogo, true)} contentFit="contain" style={styles.logo} />
        )}
        <View
          accessible
          role="img"
          accessibilityLabel={`${Math.min(won, circles.length)} ${t('label_outOf', 'of')} ${circles.length} ${t('label_wins', 'wins')}`}
          style={styles.row}
        >
          {circles.map((index) => {
            // `index` starts at 0, so 2 wins mark the circles 0 and 1, and circle 2 stays open.
            const isWon = won > index;
            // Each step holds a circle and the link to the circle before it, so the first has no
            // link. Circles start 250 ms apart and links 500 ms: circle 2 starts at 1500 ms, its
            // link at 2000 ms.
            return (
              <View key={index} style={styles.step}>
                {index > 0 && (
                  <Animated.View
                    style={[
                      styles.link,
                      isWon && styles.wonLink,
                      didWin && isWon && fadeIn(250, 1000 + 500 * index),
                    ]}
                  />
                )}
                <Animated.View
                  style={[
                    styles.circle,
                    isWon && styles.wonCircle,
                    didWin && (isWon ? stampIn : fadeIn)(250, 1000 + 250 * index),
                  ]}
                >
                  {isWon && (
                    <PlatformImage
                      source={checkIcon}
                      tintColor={colors.darkGreen}
                      contentFit="contain"
                      style={styles.check}
                    />
                  )}
                </Animated.View>
              </View>
            );
          })}
        </View>
      </Animated.View>
      {isBeaten && (
        <Animated.View pointerEvents="none" style={[styles.banner, bannerAnimation]}>
          <Text style={styles.defeated}>{teamName} DEFEATED!</Text>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * A won circle lands like a stamp: it shrinks from three times its size while it becomes opaque.
 */
const stamp = css.keyframes({
  from: { opacity: 0, transform: [{ scale: 3 }] },
  to: { opacity: 1, transform: [{ scale: 1 }] },
});

/**
 * Takes its arguments in the same order as `fadeIn`, so that a circle can use either one. The
 * 'backwards' fill applies the first keyframe during the delay. Without it, the circle would be
 * visible, vanish and then be stamped. The curve goes past 1 near its end, so the circle gets
 * slightly too small before it settles.
 */
const stampIn = (duration: number, delay: number) =>
  ({
    animationName: stamp,
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: cubicBezier(0.175, 0.885, 0.32, 1.275),
    animationFillMode: 'backwards',
  }) as const;

/** Timing of the "DEFEATED!" banner: half a second to fade in, two to be read, and one to rise and fade out. */
const bannerTiming = { animationDuration: 3500, animationDelay: 2000, animationFillMode: 'both' } as const;
/**
 * 14% of 3500 ms is 490 ms and 71% is 2485 ms. With the delay, the banner is fully visible from
 * about 2.5 to 4.5 seconds after it mounts.
 */
const bannerAnimation = {
  ...bannerTiming,
  animationName: css.keyframes({
    '0%': { opacity: 0, transform: [{ translateY: 0 }] },
    '14%': { opacity: 1, transform: [{ translateY: 0 }] },
    '71%': { opacity: 1, transform: [{ translateY: 0 }] },
    '100%': { opacity: 0, transform: [{ translateY: -40 }] },
  }),
} as const;

/**
 * Mirrors the opacity of the banner at the same percentages, so change both together. Only the
 * opacity changes: the block keeps its space, and the banner lies over it.
 */
const hiddenDuringBanner = {
  ...bannerTiming,
  animationName: css.keyframes({
    '0%': { opacity: 1 },
    '14%': { opacity: 0 },
    '71%': { opacity: 0 },
    '100%': { opacity: 1 },
  }),
} as const;

const SIZE = 36;

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch' },
  block: { alignItems: 'center', gap: space.m, paddingVertical: space.s },
  logo: { width: 80, height: 80 },
  row: { flexDirection: 'row', justifyContent: 'center' },
  step: { flexDirection: 'row', alignItems: 'center' },
  link: { width: 20, height: 3, backgroundColor: colors.lighterPurple },
  wonLink: { backgroundColor: colors.darkGreen },
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: SIZE / 2,
    borderColor: colors.lighterPurple,
    backgroundColor: colors.darkermorePurple,
  },
  wonCircle: { borderColor: colors.darkGreen, backgroundColor: colors.darkerPurple },
  check: { width: 16, height: 16 },
  banner: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  defeated: { ...texts.display, textAlign: 'center', textTransform: 'uppercase' },
});
