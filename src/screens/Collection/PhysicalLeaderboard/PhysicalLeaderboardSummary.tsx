import { useEffect } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';
import { figuresOf } from '@/components/leaderboards/figures';
import { StandingGround, StandingRow } from '@/components/leaderboards/StandingRow';
import { Spinner } from '@/components/ui/Spinner';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { openPhysicalLeaderboard } from '@/routes/collection';
import { colors } from '@/theme/colors';
import { currentBoard, fetchPhysicalUserLeaderboard, readBoard } from './slice';

/** Where the signed-in user stands among the holders of physical collections; leads to the whole board. */
export function PhysicalLeaderboardSummary() {
  const dispatch = useAppDispatch();
  const board = useAppSelector(currentBoard);
  const { own } = useAppSelector(readBoard);
  const hasFailed = useAppSelector(({ screens }) => {
    const { loading, validationMessage } = screens.collection.PhysicalLeaderboard;
    return loading === 0 && validationMessage !== undefined;
  });

  useEffect(() => {
    dispatch(fetchPhysicalUserLeaderboard());
  }, [dispatch, board]);

  if (own === undefined && !hasFailed) {
    return (
      <StandingGround>
        <Spinner size={16} color={colors.lighterPurple} />
      </StandingGround>
    );
  }
  return (
    <Animated.View entering={FadeIn}>
      <StandingRow
        figures={own === undefined ? undefined : figuresOf(own)}
        onPress={openPhysicalLeaderboard}
      />
    </Animated.View>
  );
}
