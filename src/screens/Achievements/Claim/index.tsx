/*
 * Shows a completed quest with its reward in an overlay and lets the user collect it. Pressing the
 * button hands the claim to the store and closes the overlay without waiting for the result.
 * Unmounting resumes the queue, whatever closed the overlay, so completed quests can appear one
 * after another. While another overlay is on top, this one keeps its backdrop but renders none of
 * its contents.
 */
import checkIcon from '@assets/images/icons/full_check_circle_icon.png';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { particlesAnimation } from '@/components/ui/particlesAnimation';
import { resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay, useIsTopOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { RewardRow } from '../RewardRow';
import { claimAchievement } from './claimAchievement';

export default function Claim({ item, componentId }: ShownScreenProps<'nuvra.screens.achievements.Claim'>) {
  const dispatch = useAppDispatch();
  // Becomes true again when the overlay above closes, and the contents are then mounted anew. This
  // is how the first of two quests reappears after the second has been collected.
  const isOnTop = useIsTopOverlay(componentId);

  // When this overlay closes, open the next quest in the queue.
  useEffect(() => () => void dispatch(resumeAchievement()), [dispatch]);

  // This early return has to stay below the hooks, because React needs the same hooks to run in
  // the same order on each render.
  if (!item) return <Loader />;
  // The claim runs in the store, so it goes on after this component has unmounted. A refusal can't
  // be shown here, as the overlay is already closing; the user sees it as an alert while the quest
  // stays on the Home tab. Dismissing also triggers the cleanup above, which may open the next
  // quest before the claim has been answered.
  const collect = () => {
    dispatch(claimAchievement(item));
    dismissOverlay(componentId);
  };
  // The backdrop is outside the `isOnTop` check, so it stays mounted and doesn't fade in a second
  // time when the overlay above closes.
  return (
    <Animated.View entering={FadeIn.duration(250).easing(Easing.ease)} style={styles.overlay}>
      {/* One action can complete two quests. Don't let the lower page shine through the upper one. */}
      {isOnTop && (
        <>
          <VectorAnimation
            source={particlesAnimation}
            loop
            speed={0.8}
            fit="cover"
            style={StyleSheet.absoluteFill}
          />
          <Animated.View style={[styles.texts, growIn(300, 1200)]}>
            <PlatformImage
              source={checkIcon}
              contentFit="contain"
              tintColor={colors.positive}
              style={styles.check}
            />
            <Text style={styles.title}>{item.title}</Text>
            <Text style={styles.description}>{item.description}</Text>
            <TranslatedText translationKey="label_reward" style={styles.label}>
              REWARD
            </TranslatedText>
            <RewardRow quest={item} size={16} />
          </Animated.View>
          <PillButton
            shortCooldown
            label="COLLECT REWARD"
            translationKey="button_collectReward"
            size="large"
            onPress={collect}
            style={styles.button}
          />
        </>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: space.page,
    backgroundColor: colors.darkPurple90,
  },
  texts: { alignItems: 'center' },
  check: { width: 80, height: 80, marginBottom: space.l },
  title: { ...texts.heading, ...fontNumberBold(), textAlign: 'center' },
  description: { marginTop: space.xs, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  label: { ...texts.button, marginTop: 30, marginBottom: space.s, color: colors.inactive },
  button: { minHeight: 40, marginTop: 40, backgroundColor: colors.positive },
});
