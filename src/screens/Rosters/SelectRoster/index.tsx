import { useState } from 'react';
import { queryList } from '@/components/ui/queryList';
import { useUserRosters } from '@/data/queryHooks';
import type { UltimateTeamRoster } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmHighRating } from '@/routes/rosters';
import { editRoster } from '../editRoster';
import { RosterPicker } from '../RosterPicker';
import { useRosterParams } from '../useRosterParams';
import { NoRosters } from './NoRosters';
import { Requirements } from './Requirements';
import { WarningPill } from './WarningPill';
import { findWarnings } from './warnings';

export default function SelectRoster({
  componentId,
  type,
  circuitRules,
  enemyRoster,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.rosters.SelectRoster'>) {
  const rosters = useUserRosters(useRosterParams());
  const [selectedId, setSelectedId] = useState<number>();

  const warningsOf = (roster: UltimateTeamRoster) => findWarnings(roster, circuitRules, enemyRoster?.rating);
  const canPlay = (roster: UltimateTeamRoster) => {
    const { hasWrongLevel, isIncomplete } = warningsOf(roster);
    return !hasWrongLevel && !isIncomplete;
  };
  // After selecting a roster, the user may have changed it in the editor, so that it can't play any more.
  const selected = rosters.data?.find((roster) => roster.id === selectedId && canPlay(roster));

  const press = (roster: UltimateTeamRoster) => {
    if (warningsOf(roster).isIncomplete) editRoster(componentId, roster);
    else setSelectedId(roster.id === selectedId ? undefined : roster.id);
  };
  const confirm = (roster: UltimateTeamRoster) => {
    const proceed = () => onConfirm({ componentId, rosterId: roster.id, enemyRoster });
    if (warningsOf(roster).isTooStrong) confirmHighRating(proceed);
    else proceed();
  };

  return (
    <RosterPicker
      {...queryList(rosters, rosters.data)}
      selected={selected}
      onPress={press}
      rowPropsOf={(roster) => {
        const { hasWrongLevel, isIncomplete, isTooStrong } = warningsOf(roster);
        return {
          disabled: hasWrongLevel,
          warning: isIncomplete,
          levelWarning: hasWrongLevel && (
            <WarningPill label="LEVEL WARNING" translationKey="label_levelWarning" />
          ),
          highWarning: isTooStrong && (
            <WarningPill label="RATING WARNING" translationKey="label_ratingWarning" />
          ),
          onPressEmptySlot: () => editRoster(componentId, roster),
        };
      }}
      header={<Requirements type={type} rules={circuitRules} />}
      empty={<NoRosters componentId={componentId} />}
      confirmation={
        selected
          ? { label: 'CONTINUE TO MAP BANS', translationKey: 'button_continueToMapBans' }
          : { label: 'SELECT ROSTER', translationKey: 'button_selectRoster' }
      }
      onConfirm={confirm}
    />
  );
}
