import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PullToRefresh } from '@/components/ui/PullToRefresh';
import { fetchUserFunds } from '@/core/session/operations';
import { useAppDispatch } from '@/core/store';
import { useUserRoster } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { space } from '@/theme/scale';
import { RosterGone } from '../RosterGone';
import { useRosterParams } from '../useRosterParams';
import { RosterLevelHeader } from './RosterLevelHeader';
import { RosterLevelRow } from './RosterLevelRow';

export default function UpgradeRosterCards({
  rosterId,
}: ShownScreenProps<'nuvra.screens.rosters.UpgradeRosterCards'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const roster = useUserRoster({ ...useRosterParams(), rosterId });

  // Load the user's balances: the choice between silver coins and nuvcoins depends on them.
  useEffect(() => {
    dispatch(fetchUserFunds());
  }, [dispatch]);

  return (
    <LoadedContent {...roster} onRetry={() => void roster.refetch()} empty={<RosterGone />}>
      {(data) => (
        <View style={styles.page}>
          <RosterLevelHeader roster={data} />
          <ScrollView
            refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void roster.refetch()} />}
            contentContainerStyle={[styles.cards, { paddingBottom: space.page + bottom }]}
          >
            {data.cards.map(({ card }) => (
              <RosterLevelRow key={card.id} card={card} />
            ))}
          </ScrollView>
        </View>
      )}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { gap: space.m, padding: space.page },
});
