import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { combineQueries } from '@/components/ui/combineQueries';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { fadeIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { queryClient } from '@/data/queryClient';
import {
  allPackTemplatesKey,
  playerRolesKey,
  useAllPlayers,
  useAllTeams,
  usePlayersSummary,
} from '@/data/queryHooks';
import type { UltimateTeamRole } from '@/data/records';
import { type RosterSlot, selectRosterTemplate } from '@/routes/rosters';
import { space } from '@/theme/scale';
import { useRosterParams } from '../useRosterParams';
import { NoPlayers } from './NoPlayers';
import { canPlay, type OwnedPlayer, PLAYER_SORT_OPTIONS, playersOfRole, type SortOption } from './players';
import { RosterPlayerRow } from './RosterPlayerRow';
import { SortChips } from './SortChips';

interface Props {
  /** The screen that contains the tabs. The selected player's cards open on its stack. */
  rootComponentId: string;
  rosterData: RosterSlot;
  role: UltimateTeamRole;
  season: string;
}

export function RosterPlayerList({ rootComponentId, rosterData, role, season }: Props) {
  const params = useRosterParams();
  const summary = usePlayersSummary({ ...params, season });
  const players = useAllPlayers(params.categoryId);
  const teams = useAllTeams({ categoryId: params.categoryId });
  const [order, setOrder] = useState<SortOption>(PLAYER_SORT_OPTIONS[0]);

  const reload = () => {
    for (const { refetch } of [summary, players, teams]) refetch();
    // Also refetch the roles for the tabs above, and the packs that `NoPlayers` shows.
    for (const queryKey of [playerRolesKey(), allPackTemplatesKey()]) {
      void queryClient.invalidateQueries({ queryKey });
    }
  };
  const goToSelectRosterTemplate = ({ player, team }: OwnedPlayer) =>
    selectRosterTemplate(rootComponentId, { rosterData, player, team, role, season });

  return (
    <LoadedContent {...combineQueries({ players, teams })}>
      {(loaded) => {
        const owned = summary.data && playersOfRole(role.id, summary.data, loaded.players, loaded.teams);
        return (
          <Animated.View style={[styles.page, fadeIn(250, 500)]}>
            <PagedList
              {...queryList(summary, owned?.filter(canPlay).sort(order.compare))}
              reload={reload}
              keyOf={({ player }) => player.id}
              renderItem={({ item }) => (
                <RosterPlayerRow entry={item} onPress={() => goToSelectRosterTemplate(item)} />
              )}
              ListHeaderComponent={owned?.length ? <SortChips selected={order} onSelect={setOrder} /> : null}
              ItemSeparatorComponent={Gap}
              empty={owned?.length ? <NoEligiblePlayers /> : <NoPlayers season={season} />}
              contentContainerStyle={styles.list}
            />
          </Animated.View>
        );
      }}
    </LoadedContent>
  );
}

const NoEligiblePlayers = () => (
  <EmptyMessage
    translate
    messageTranslationKey="rosters_nobodyCanPlay"
    message="None of your players in this role can join a roster right now."
  />
);

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.s, paddingHorizontal: space.page },
  gap: { height: space.s },
});
