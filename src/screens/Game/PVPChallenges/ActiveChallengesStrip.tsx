import { FlatList, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useLoadedList } from '@/core/slices/useSliceList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Challenge } from '@/data/records';
import { isOnTop } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { openBattleMatchup, openGameResult } from '@/routes/matches';
import { space } from '@/theme/scale';
import { fetchGame, setChallengeSeen } from '../challenges/actions';
import { pvpLeaderboards } from '../PVPLeaderboard/slice';
import type { TabProps } from '.';
import { ActiveChallengeCard } from './ActiveChallengeCard';
import { activeChallenges, reloadChallenges } from './slice';

/** Width that a card leaves free, so that the edge of the next one is visible. */
const FREE_WIDTH = 60;

/**
 * The match was played when the opponent accepted the challenge, so the user's rank may have changed since it was
 * loaded.
 */
const refreshAfterMatch = (): Thunk => (dispatch) => {
  dispatch(reloadChallenges());
  dispatch(pvpLeaderboards.fetchUserLeaderboard('week'));
};

export function ActiveChallengesStrip({ componentId }: TabProps) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { items = [], hasMore, failed, reason, reload, loadMore } = useLoadedList(activeChallenges);
  // Usually, all lists fail together. Then the list below this strip shows the error.
  const isOnlyFailure = useAppSelector(
    ({ screens }) => !screens.game.PVPChallenges.incomingChallenges.failed,
  );
  if (items.length === 0)
    return failed && isOnlyFailure ? <LoadFailure reason={reason} onRetry={reload} /> : null;

  const openWith = (open: typeof openBattleMatchup) => (challenge: Challenge) =>
    dispatch(
      fetchGame(challenge, (breakdown) => {
        // If the user has left this screen while the match was loading, don't mark the match as seen.
        if (!isOnTop(componentId)) return () => undefined;
        const show = () => () => open(componentId, { breakdown, popToComponentId: componentId });
        return setChallengeSeen({ challenge, onDone: show, refresh: refreshAfterMatch });
      }),
    );
  const cardWidth = width - FREE_WIDTH;
  return (
    <ScrollView alwaysBounceVertical={false} style={styles.strip}>
      <SectionTitle
        title="Active Challenges"
        titleTranslationKey="label_activeChallenges"
        style={styles.title}
      />
      <FlatList
        horizontal
        // A new challenge moves an old one to the next page, so the old one is loaded twice. Remove duplicates.
        data={[...new Map(items.map((item) => [item.id, item])).values()]}
        keyExtractor={({ id }) => String(id)}
        renderItem={withItemErrorBoundary(({ item }) => (
          <ActiveChallengeCard
            challenge={item}
            width={cardWidth}
            actions={[
              { label: 'SKIP', translationKey: 'button_skip', onPress: openWith(openGameResult) },
              {
                label: 'WATCH',
                translationKey: 'button_watch',
                look: 'success',
                onPress: openWith(openBattleMatchup),
              },
            ]}
          />
        ))}
        ItemSeparatorComponent={Gap}
        onEndReached={hasMore && !failed ? loadMore : undefined}
        showsHorizontalScrollIndicator={false}
        snapToInterval={cardWidth + space.m}
        decelerationRate="fast"
        contentContainerStyle={styles.cards}
      />
    </ScrollView>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  // A long message must not push the tabs off the screen.
  strip: { flexGrow: 0, maxHeight: '50%' },
  title: { marginTop: space.m, marginHorizontal: space.page },
  cards: { paddingVertical: space.s, paddingHorizontal: space.page },
  gap: { width: space.m },
});
