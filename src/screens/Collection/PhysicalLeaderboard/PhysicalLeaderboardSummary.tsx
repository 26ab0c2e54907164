/*
 * Shows the signed-in user's own standing in one row, which opens the full leaderboard when
 * pressed. `usePhysicalStanding` supplies the entry, and `figuresOf` turns it into the figures for
 * the row.
 */
import Animated, { FadeIn } from 'react-native-reanimated';
import { figuresOf } from '@/components/leaderboards/figures';
import { StandingBackground, StandingRow } from '@/components/leaderboards/StandingRow';
import { Spinner } from '@/components/ui/Spinner';
import { openPhysicalLeaderboard } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { usePhysicalStanding } from './usePhysicalStanding';

export function PhysicalLeaderboardSummary() {
  const { own, isLoading } = usePhysicalStanding();
  if (isLoading) {
    return (
      <StandingBackground>
        <Spinner size={16} color={colors.lighterPurple} />
      </StandingBackground>
    );
  }
  // Mounted when loading ends, which is when the fade plays. Without an entry, `figures` is
  // undefined and the row has to show that there are none.
  return (
    <Animated.View entering={FadeIn}>
      <StandingRow
        figures={own === undefined ? undefined : figuresOf(own)}
        onPress={openPhysicalLeaderboard}
      />
    </Animated.View>
  );
}
