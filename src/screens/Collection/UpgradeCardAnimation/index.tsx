/*
 * Plays the upgrade video as an overlay for a fixed time, then closes itself. A timer, not the end
 * of the video, drives what follows: the card is fetched again, the overlay is dismissed and a
 * toast names the new level.
 */
import upgradeVideo from '@assets/video/game/cardUpgrade.mp4';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeIn } from '@/components/ui/entrances';
import { useAppDispatch } from '@/core/store';
import { addNotification } from '@/core/toasts/slice';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { VideoView } from '@/platform/VideoView';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import { fetchCard } from '../ViewCard/slice';

/**
 * In milliseconds. A longer video would be cut off at this point.
 */
const DURATION = 5000;

/** Celebrates a card's new level, then shows a toast: the service still has to render the card's new image. */
export default function UpgradeCardAnimation({
  componentId,
  cardId,
  level,
}: ShownScreenProps<'nuvra.screens.collection.UpgradeCardAnimation'>) {
  const dispatch = useAppDispatch();
  // Starts on mounting, and starts over with the full time if the card or the level changes.
  useEffect(() => {
    const end = setTimeout(() => {
      dispatch(fetchCard({ cardId }));
      dismissOverlay(componentId);
      const text = t('label:cardBeingUpgradedToLevel', 'Your card is now being upgraded to level');
      dispatch(
        addNotification({
          type: 'success',
          title: t('label_cardLevelUpgrading', 'Card level upgrading'),
          subtitle: `${text} ${level}!`,
        }),
      );
    }, DURATION);
    // If the overlay goes away early, the timer is cancelled, and with it the fetch and the toast.
    // After the timer has fired, this does nothing.
    return () => clearTimeout(end);
  }, [dispatch, componentId, cardId, level]);

  return (
    <Animated.View style={[styles.screen, fadeIn(300)]}>
      <VideoView source={upgradeVideo} muted volume={0} style={styles.video} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkermorePurple },
  video: { width: '100%', height: '100%' },
});
