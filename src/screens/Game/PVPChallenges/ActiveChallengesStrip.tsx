import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useReadList } from '@/core/slices/useSliceList';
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

/** So much of the next card can be seen. */
const BESIDE = 60;

/** The match has counted since it was played; whoever has seen it looks for it in their standing. */
const readOutcome = (): Thunk => (dispatch) => {
  dispatch(reloadChallenges());
  dispatch(pvpLeaderboards.fetchUserLeaderboard('week'));
};

/** The user's challenges that somebody has accepted: matches to watch. */
export function ActiveChallengesStrip({ componentId }: TabProps) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { items = [], hasMore, failed, reason, reload, loadMore } = useReadList(activeChallenges);
  // Mostly all lists fail together: then the one below says so.
  const isOnlyOne = useAppSelector(({ screens }) => !screens.game.PVPChallenges.incomingChallenges.failed);
  if (items.length === 0)
    return failed && isOnlyOne ? <LoadFailure reason={reason} onRetry={reload} /> : null;

  const openWith = (open: typeof openBattleMatchup) => (challenge: Challenge) =>
    dispatch(
      fetchGame(challenge, (breakdown) => {
        // Whoever has gone elsewhere meanwhile hasn't seen it.
        if (!isOnTop(componentId)) return () => undefined;
        const show = () => () => open(componentId, { breakdown, popToComponentId: componentId });
        return setChallengeSeen({ challenge, onDone: show, refresh: readOutcome });
      }),
    );
  const cardWidth = width - BESIDE;
  return (
    <View>
      <SectionTitle
        title="Active Challenges"
        titleTranslationKey="label_activeChallenges"
        style={styles.title}
      />
      <FlatList
        horizontal
        // New ones push old ones onto the next page: each is shown once.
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
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  title: { marginTop: space.m, marginHorizontal: space.page },
  cards: { paddingVertical: space.s, paddingHorizontal: space.page },
  gap: { width: space.m },
});
