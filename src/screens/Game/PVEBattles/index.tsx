/*
 * Shows the PVE screen: the user's leaderboard summary, the current team of the week, the button
 * for the next game and the circuits. Two queries for the same category feed it, and each can fail
 * without taking the other's content away. If just the teams fail, a failure message appears above
 * the circuits. If the circuits fail, `LoadedContent` receives the error, and its retry covers
 * both queries.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { growIn } from '@/components/ui/entrances';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useNow } from '@/components/ui/useNow';
import { useRunAt } from '@/components/ui/useRunAt';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { usePveCircuits, useTeamsOfTheWeek } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { openCircuit } from '@/routes/game';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PVELeaderboardSummary } from '../PVELeaderboard/PVELeaderboardSummary';
import { fetchLeaderboardResetTimes } from '../PVELeaderboard/slice';
import { withMaintenance } from '../withMaintenance';
import { Circuits } from './Circuits';
import { NextGameButton } from './NextGameButton';
import { TeamOfTheWeek } from './TeamOfTheWeek';

function PVEBattles({ componentId }: ShownScreenProps<'nuvra.screens.game.PVEBattles'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const categoryId = useCategoryId();
  const circuits = usePveCircuits(categoryId);
  const weekly = useTeamsOfTheWeek(categoryId);

  // Load the reset times for the leaderboards that open from this screen.
  useEffect(() => {
    dispatch(fetchLeaderboardResetTimes());
  }, [dispatch]);

  // The hooks below need a list even before the data is there. They must stay above the early
  // return for the loader, because React requires the same hooks in the same order on every
  // render.
  const teams = weekly.data ?? [];
  // Both the start and the end of each team are passed, since `team` below can change at either
  // moment.
  const now = useNow(teams.flatMap(({ start, end }) => [start, end]));
  // Loads the teams again when one ends, as its successor may not be in the list yet.
  useRunAt(
    teams.map(({ end }) => end),
    weekly.refetch,
  );

  // Only the first load hides the whole screen.
  if ([circuits, weekly].some(({ data, isFetched }) => !data && !isFetched)) return <Loader />;

  // Both bounds are exclusive, and a date that can't be parsed becomes NaN, which fails the
  // comparison. If no team matches, its section is left out. If several do, the first in the list
  // is shown.
  const team = teams.find(({ start, end }) => Date.parse(start) < now && now < Date.parse(end));
  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}>
        <Text role="heading" style={styles.title}>
          PVE Battles
        </Text>
        <View style={styles.inset}>
          <PVELeaderboardSummary componentId={componentId} />
        </View>
        {team && (
          <View style={styles.inset}>
            <ItemErrorBoundary>
              <TeamOfTheWeek roster={team} />
            </ItemErrorBoundary>
          </View>
        )}
        {weekly.isError && !weekly.data && circuits.data && (
          <LoadFailure reason={weekly.error} onRetry={weekly.refetch} />
        )}
        <LoadedContent
          data={circuits.data}
          error={circuits.error}
          isLoading={circuits.isLoading}
          onRetry={() => {
            // The separate failure message for the teams needs loaded circuits, so it is hidden
            // when the circuits are missing. This retry must therefore reload the teams as well.
            circuits.refetch();
            weekly.refetch();
          }}
        >
          {(all) => (
            <>
              <ItemErrorBoundary>
                <NextGameButton />
              </ItemErrorBoundary>
              <Circuits circuits={all} goToSelectCircuit={(circuit) => openCircuit(componentId, circuit)} />
            </>
          )}
        </LoadedContent>
      </ScrollView>
    </Animated.View>
  );
}

export default withMaintenance(PVEBattles, 'pve');

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space.page, paddingTop: space.l },
  title: { ...texts.title, paddingHorizontal: space.page },
  inset: { paddingHorizontal: space.page },
});
