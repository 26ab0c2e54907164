/*
 * Celebrates a new rank in a full-screen overlay, where the badge, the title, the rank and the
 * button pop in one after another. Opening it refetches the user and holds back achievements, and
 * unmounting it releases them. The button, a tap elsewhere and the back action all close it
 * through the same function.
 */
import { useEffect } from 'react';
import { Platform, Pressable, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { easeOutBack, scaleIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { particlesAnimation } from '@/components/ui/particlesAnimation';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { refreshUser } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay, useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { acceptPress } from '@/platform/repeatedTaps';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

export default function RankUpAlert({
  circuit: { badge, stage },
  componentId,
}: ShownScreenProps<'nuvra.screens.game.RankUpAlert'>) {
  const dispatch = useAppDispatch();
  // Closes by `componentId`, so that with two alerts open, only this one goes away.
  const dismiss = () => dismissOverlay(componentId);
  // Returning true marks the back action as handled, so it closes the alert and not the screen
  // below.
  useBack(() => {
    dismiss();
    return true;
  });

  // Runs once per alert, as `dispatch` stays the same between renders.
  useEffect(() => {
    // Other screens show the rank too, and read it from the user's record.
    dispatch(refreshUser());
    // Quests that were completed in a match wait until the user has closed this dialog.
    dispatch(pauseAchievement());
    // As the effect's cleanup, this runs however the alert gets closed, so a new way to close it
    // needs no call of its own. `void` drops the result of the dispatch, because a cleanup should
    // return nothing.
    return () => void dispatch(resumeAchievement());
  }, [dispatch]);

  // The Pressable covers the whole screen but isn't accessible itself. Otherwise, screen readers
  // would treat it as one element and couldn't reach the heading and the button inside.
  // `acceptPress` drops taps that continue a series begun before the alert opened. The entrances
  // start 200 ms apart, from 400 to 1000 ms, and take 500 ms each, so the button is in place after
  // 1.5 seconds.
  return (
    <Animated.View entering={FadeIn.duration(500)} style={styles.background}>
      <Pressable
        accessible={false}
        onPress={(event) => acceptPress(event) && dismiss()}
        style={styles.overlay}
      >
        {Platform.OS === 'ios' && (
          <VectorAnimation source={particlesAnimation} fit="cover" style={StyleSheet.absoluteFill} />
        )}
        <Animated.View entering={scaleIn(500, 400).easing(easeOutBack)}>
          <PlatformImage source={imageSource(badge)} contentFit="contain" style={styles.badge} />
        </Animated.View>
        <Animated.View entering={scaleIn(500, 600).easing(easeOutBack)}>
          <Text style={styles.title}>You’ve ranked up!</Text>
        </Animated.View>
        <Animated.View entering={scaleIn(500, 800).easing(easeOutBack)}>
          <Text role="heading" style={styles.rank}>
            {stage}
          </Text>
        </Animated.View>
        <Animated.View entering={scaleIn(500, 1000).easing(easeOutBack)}>
          <PillButton
            label="Continue"
            size="large"
            onPress={dismiss}
            style={styles.button}
            textStyle={styles.label}
          />
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * Two layers tint the screen below: the green background, and over it a black overlay with 80%
 * opacity.
 */
const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: colors.darkGreen50 },
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.page,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  badge: { width: 100, height: 100 },
  title: { ...fontWeightBlack(), fontSize: 16, color: colors.darkGreen80, textTransform: 'uppercase' },
  rank: {
    ...fontWeightBlack(),
    fontSize: 30,
    lineHeight: 38,
    color: colors.white,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  button: {
    marginTop: space.l,
    paddingHorizontal: space.xl,
    borderWidth: 1,
    borderColor: colors.darkGreen,
    backgroundColor: colors.darkGreen80,
  },
  label: { ...fontWeightBlack(), textTransform: 'uppercase' },
});
