import editIcon from '@assets/images/icons/edit_icon.png';
import { useEffect, useEffectEvent } from 'react';
import type { UltimateTeamRoster } from '@/data/records';
import { mergeOptions, onTopBarButtonPressed } from '@/navigation/navigator';
import { renameRoster } from '@/routes/rosters';
import { colors } from '@/theme/colors';

const RENAME = {
  id: 'updateRosterName',
  icon: editIcon,
  color: colors.inactive,
  accessibilityLabel: 'Rename',
};

/** The screen's top bar bears the roster's name, and a button that changes it. */
export function useRosterBar(componentId: string, roster: UltimateTeamRoster | null | undefined): void {
  const name = roster?.name;
  useEffect(() => {
    mergeOptions(componentId, {
      topBar: name === undefined ? { rightButtons: [] } : { title: name, rightButtons: [RENAME] },
    });
  }, [componentId, name]);

  const rename = useEffectEvent(() => {
    if (roster) renameRoster(roster);
  });
  useEffect(
    () =>
      onTopBarButtonPressed((pressed) => {
        if (pressed.componentId === componentId && pressed.buttonId === RENAME.id) rename();
      }),
    [componentId],
  );
}
