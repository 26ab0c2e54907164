import editIcon from '@assets/images/icons/edit_icon.png';
import { useEffect, useEffectEvent } from 'react';
import type { UltimateTeamRoster } from '@/data/records';
import { mergeOptions, onTopBarButtonPressed } from '@/navigation/navigator';
import { renameRoster } from '@/routes/rosters';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';

const RENAME = { id: 'updateRosterName', icon: editIcon, color: colors.inactive };

export function useRosterTopBar(componentId: string, roster: UltimateTeamRoster | null | undefined): void {
  const name = roster?.name;
  useEffect(() => {
    const button = { ...RENAME, accessibilityLabel: t('label_rename', 'Rename') };
    mergeOptions(componentId, {
      topBar: name === undefined ? { rightButtons: [] } : { title: name, rightButtons: [button] },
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
