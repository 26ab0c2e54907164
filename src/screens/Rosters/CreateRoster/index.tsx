/*
 * Loads a roster together with the roles and maps of its category, and shows them in an editor.
 * `CreateRoster` runs the queries and chooses between the notice for a missing roster and
 * `LoadedContent`, which renders `Editor` with the combined data. The header, slots, stats, maps
 * and last change all get the same roster, so a new version of it reaches them in one render.
 * Pressing a slot leads to the choice of a player for its role.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sentenceCase } from '@/components/rosters/rating';
import { combineQueries } from '@/components/ui/combineQueries';
import { fadeIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PillButton } from '@/components/ui/PillButton';
import { PullToRefresh } from '@/components/ui/PullToRefresh';
import { useMaps, usePlayerRoles, useUserRoster } from '@/data/queryHooks';
import type { GameMap, UltimateTeamRole, UltimateTeamRoster } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { openRosterLevels, openRosterMatchHistory, selectRosterPlayer } from '@/routes/rosters';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { RosterGone } from '../RosterGone';
import { useRosterParams } from '../useRosterParams';
import { LastChange } from './LastChange';
import { RosterHeader } from './RosterHeader';
import { RosterMaps } from './RosterMaps';
import { RosterSlots } from './RosterSlots';
import { RosterStats } from './RosterStats';
import { type Slot, slotsOf } from './slots';
import { useRosterTopBar } from './useRosterTopBar';

/** Edits a roster. */
export default function CreateRoster({
  componentId,
  roster: { id: rosterId },
}: ShownScreenProps<'nuvra.screens.rosters.CreateRoster'>) {
  // Only the ID is taken from the roster in the props. The content comes from the query, so the
  // editor follows later changes.
  const params = useRosterParams();
  const roster = useUserRoster({ ...params, rosterId });
  const roles = usePlayerRoles(params.categoryId);
  const maps = useMaps(params.categoryId);
  // Stays above the early return, since hooks must run in the same order on every render. It
  // therefore also gets the data when there is no roster.
  useRosterTopBar(componentId, roster.data);

  // The cached list may be outdated, so wait until it has been refetched.
  if (roster.data === null && !roster.isFetching && !roster.error) return <RosterGone />;
  // The names given to `combineQueries` are the names of the props that `Editor` receives through
  // the spread, so they have to be changed together.
  return (
    <LoadedContent {...combineQueries({ roster, roles, maps })}>
      {(data) => <Editor {...data} componentId={componentId} reload={() => void roster.refetch()} />}
    </LoadedContent>
  );
}

interface Props {
  componentId: string;
  roster: UltimateTeamRoster;
  roles: readonly UltimateTeamRole[];
  maps: readonly GameMap[];
  reload: () => void;
}

function Editor({ componentId, roster, roles, maps, reload }: Props) {
  // Added to the footer's bottom padding, to keep the buttons clear of the system's area at the
  // edge of the screen.
  const { bottom } = useSafeAreaInsets();
  const choosePlayer = ({ role, entry }: Slot) => {
    // Goes into the translation key as well as the English text: for 'Sniper' they are
    // `screenTitle_selectSniperRole` and "Select Sniper Role". A different spelling or case would
    // therefore look up another key.
    const name = sentenceCase(role.name);
    const title = t(`screenTitle_select${name}Role`, `Select ${name} Role`);
    // `editorId` tells the next screen which editor it was opened from. For an empty slot, `card`
    // is undefined.
    selectRosterPlayer(componentId, { editorId: componentId, roster, role, card: entry?.card }, title);
  };
  // The header, the last change and the footer are outside the scroll view, so they stay visible
  // while the slots and stats scroll. The button for leveling appears only once the roster has a
  // card.
  return (
    <Animated.View style={[styles.page, fadeIn(250, 500)]}>
      <RosterHeader roster={roster} />
      <ScrollView
        refreshControl={<PullToRefresh refreshing={false} onRefresh={reload} />}
        contentContainerStyle={styles.content}
      >
        <RosterSlots slots={slotsOf(roster, roles)} onPress={choosePlayer} />
        <RosterStats stats={roster.stats} />
        <RosterMaps stats={roster.stats} maps={maps} />
      </ScrollView>
      <LastChange roster={roster} />
      <View style={[styles.footer, { paddingBottom: space.m + bottom }]}>
        <PillButton
          look="primary"
          label="MATCH HISTORY"
          translationKey="label_matchHistory"
          onPress={() => openRosterMatchHistory(componentId, roster)}
          style={styles.button}
        />
        {roster.cards.length > 0 && (
          <PillButton
            label="LEVEL CARDS"
            translationKey="label_levelCards"
            onPress={() => openRosterLevels(componentId, roster.id)}
            style={styles.button}
          />
        )}
      </View>
    </Animated.View>
  );
}

/**
 * Both buttons grow equally, so they share the row, and the match history button fills it when it
 * is alone.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space.l, paddingVertical: space.page },
  footer: { flexDirection: 'row', gap: space.s, paddingTop: space.m, paddingHorizontal: space.page },
  // Little padding, so that the labels fit on one line on small phones.
  button: { flex: 1, paddingHorizontal: space.s },
});
