/*
 * Draws the bar above a weekly PVE leaderboard, with the time left until the reset and a button
 * that opens the rewards. The reset time is read from the store once and goes to both the
 * countdown and the rewards screen, so both count down to the same moment. With a circuit, its
 * background picture fills the right part of the bar.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import type { Circuit } from '@/data/records';
import { openLeaderboardRewards } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { ResetCountdown } from '../leaderboards/ResetBar';
import { pveLeaderboards } from './slice';

interface Props {
  componentId: string;
  /**
   * Absent for the category's leaderboard, which then has no picture.
   */
  circuit?: Circuit;
}

export function RewardsBar({ componentId, circuit }: Props) {
  // The picture starts at two fifths of the window's width and reaches the right edge: in a window
  // 400 wide, it starts at 160 and is 240 wide.
  const { width } = useWindowDimensions();
  // The leaderboards of circuits are reset together with the category's weekly one.
  const resetTime = useAppSelector(pveLeaderboards.readResetTime('week'));
  // Without a background, the picture and its gradient are both left out, and the plain colour of
  // the bar remains.
  const background = imageSourceFromList(circuit?.images, { name: 'background' });
  return (
    <View style={styles.bar}>
      {background && (
        <View style={[styles.background, { left: (2 * width) / 5 }]}>
          <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
          <LinearGradient
            colors={[colors.darkerPurple, colors.darkerPurple75, colors.transparent]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </View>
      )}
      <View style={styles.words}>
        <TranslatedText translationKey="label_placementRewards" style={texts.name}>
          Placement Rewards
        </TranslatedText>
        <ResetCountdown resetTime={resetTime} />
      </View>
      <PillButton
        look="primary"
        size="small"
        label="VIEW REWARDS"
        translationKey="button_viewRewards"
        onPress={() => openLeaderboardRewards(componentId, { circuit, resetTime })}
      />
    </View>
  );
}

/**
 * `background` is positioned absolutely, so it takes no space in the row. Its `left` is set during
 * rendering, because it depends on the window.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 64,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.page,
    backgroundColor: colors.darkerPurple,
  },
  background: { position: 'absolute', top: 0, right: 0, bottom: 0 },
  words: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start', gap: 2 },
});
