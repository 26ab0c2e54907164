import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RosterRow } from '@/components/rosters/RosterRow';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useUserRosters } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmHighRating } from '@/routes/rosters';
import { space } from '@/theme/scale';
import { editRoster } from '../editRoster';
import { Salary } from '../Salary';
import { useOwner } from '../useOwner';
import { marksOf } from './marks';
import { NoRosters } from './NoRosters';
import { Requirements } from './Requirements';
import { WarningPill } from './WarningPill';

/** Which of the own rosters plays. */
export default function SelectRoster({
  componentId,
  type,
  circuitRules,
  enemyRoster,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.rosters.SelectRoster'>) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const rosters = useUserRosters(useOwner());
  const [selectedId, setSelectedId] = useState<number>();

  const marks = (roster: UltimateTeamRoster) => marksOf(roster, circuitRules, enemyRoster?.rating);
  const canPlay = (roster: UltimateTeamRoster) => {
    const { hasWrongLevel, isIncomplete } = marks(roster);
    return !hasWrongLevel && !isIncomplete;
  };
  // It may have been changed in the editor since.
  const selected = rosters.data?.find((roster) => roster.id === selectedId && canPlay(roster));

  const press = (roster: UltimateTeamRoster) => {
    if (marks(roster).isIncomplete) editRoster(componentId, roster);
    else setSelectedId(roster.id === selectedId ? undefined : roster.id);
  };
  const confirm = () => {
    if (!selected) return;
    const goOn = () => onConfirm({ componentId, rosterId: selected.id, enemyRoster });
    if (marks(selected).isTooStrong) confirmHighRating(goOn);
    else goOn();
  };

  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <PagedList
        {...queryList(rosters, rosters.data)}
        keyOf={({ id }) => id}
        extraData={selectedId}
        ListHeaderComponent={<Requirements type={type} rules={circuitRules} />}
        renderItem={({ item }) => {
          const { hasWrongLevel, isIncomplete, isTooStrong } = marks(item);
          return (
            <RosterRow
              roster={item}
              containerWidth={width - 2 * space.m}
              active={item.id === selected?.id}
              disabled={hasWrongLevel}
              warning={isIncomplete}
              levelWarning={
                hasWrongLevel && <WarningPill label="LEVEL WARNING" translationKey="label_levelWarning" />
              }
              highWarning={
                isTooStrong && <WarningPill label="RATING WARNING" translationKey="label_ratingWarning" />
              }
              onPress={() => press(item)}
              onPressEmptySlot={() => editRoster(componentId, item)}
              footer={<Salary roster={item} />}
            />
          );
        }}
        ItemSeparatorComponent={Gap}
        empty={<NoRosters componentId={componentId} />}
        contentContainerStyle={styles.list}
      />
      <PillButton
        size="large"
        look="success"
        disabled={!selected}
        {...(selected
          ? { label: 'CONTINUE TO MAP BANS', translationKey: 'button_continueToMapBans' }
          : { label: 'SELECT ROSTER', translationKey: 'button_selectRoster' })}
        onPress={confirm}
        style={[styles.button, { marginBottom: space.m + bottom }]}
      />
    </Animated.View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.m, paddingHorizontal: space.m, paddingBottom: space.m },
  gap: { height: space.m },
  button: { marginTop: space.m, marginHorizontal: space.page },
});
