/*
 * Shows the result of a match: the outcome, the progress in a circuit, the points and both sides.
 * Leaving through DONE or the back action runs the same steps, which refresh the leaderboards,
 * report the result and navigate away. In a circuit whose opponent isn't beaten yet, the user can
 * go on to another match instead.
 */
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Outcome } from '@/components/match/Outcome';
import { fadeIn } from '@/components/ui/entrances';
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissModal, popTo, useBack } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { chanceOf, sidesOf } from '../match/sides';
import { useMatchTemplates } from '../match/useMatchTemplates';
import { fetchUserCircuitLeaderboard, fetchUserLeaderboard } from '../PVELeaderboard/slice';
import { Actions } from './Actions';
import { CircuitProgress } from './CircuitProgress';
import { Points } from './Points';
import { SideResult } from './SideResult';
import { isSeriesOpen } from './series';

export default function PostGameResult({
  componentId,
  health,
  ...match
}: ShownScreenProps<'nuvra.screens.game.PostGameResult'>) {
  const { breakdown, stageData, popToComponentId, nextComponentId } = match;
  const { user1, user2 } = breakdown;
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const cardTemplates = useMatchTemplates(breakdown);
  const { top, bottom } = useSafeAreaInsets();
  // The outcome, the points and the reported event all follow this side. If `userId` isn't that of
  // `user1`, it is `user2`.
  const own = user1.id === userId ? user1 : user2;

  const finish = () => {
    dispatch(fetchUserLeaderboard('week'));
    // Matches outside a circuit have no stage, and so no circuit leaderboard to refresh.
    if (stageData) dispatch(fetchUserCircuitLeaderboard('week', stageData.circuitId));
    sendEvent(own.winner ? 'Won Match' : 'Lost Match', { stageData, breakdown, userId, componentId });
    // Returns to the given screen if there is one. Otherwise, this screen closes as a modal.
    if (popToComponentId) popTo(popToComponentId);
    else void dismissModal(componentId);
  };
  // Returning true marks the back action as handled, so that `finish` alone decides where to go.
  useBack(() => {
    finish();
    return true;
  });

  // Needs a screen to return to and a series that is still open: with 2 of 3 wins the button is
  // offered, with 3 of 3 it isn't.
  const isNextOffered = nextComponentId !== undefined && stageData !== undefined && isSeriesOpen(stageData);
  // The comparison with `user1` is by identity, so `sidesOf` has to return the breakdown's own
  // objects. It is strict, so equal chances favor neither side.
  return (
    <Animated.View style={[styles.screen, { paddingTop: top }, fadeIn(300)]}>
      <Outcome isWon={own.winner} />
      <ScrollView contentContainerStyle={styles.content}>
        {stageData && <CircuitProgress stageData={stageData} didWin={own.winner} />}
        <Points points={own.points} />
        {sidesOf(breakdown).map(({ side, color }) => (
          <SideResult
            key={side.side}
            side={side}
            color={color}
            isFavored={chanceOf(side) > chanceOf(side === user1 ? user2 : user1)}
            stageData={stageData}
            cardTemplates={cardTemplates}
            cardsHealth={health}
          />
        ))}
      </ScrollView>
      <Actions
        onDone={finish}
        onNext={isNextOffered ? () => popTo(nextComponentId) : undefined}
        style={{ paddingBottom: Math.max(bottom, space.l) }}
      />
    </Animated.View>
  );
}

/**
 * `flexGrow` centers content that is shorter than the screen and still lets longer content scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { flexGrow: 1, justifyContent: 'center', gap: space.m, paddingBottom: space.m },
});
