import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RosterRow } from '@/components/rosters/RosterRow';
import { PillButton } from '@/components/ui/PillButton';
import type { UltimateTeamRoster } from '@/data/records';
import { confirmDeleteRoster } from '@/routes/rosters';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { editRoster } from '../editRoster';
import { Salary } from '../Salary';

interface Props {
  /** The screen with the list. The editor opens on its stack. */
  componentId: string;
  roster: UltimateTeamRoster;
}

export function RosterListItem({ componentId, roster }: Props) {
  const { width } = useWindowDimensions();
  const edit = () => editRoster(componentId, roster);
  return (
    <RosterRow
      roster={roster}
      containerWidth={width - 2 * space.page}
      onPressEmptySlot={edit}
      footer={<Salary roster={roster} />}
      buttons={
        <View style={styles.buttons}>
          <PillButton
            size="small"
            look="outline"
            label="DELETE"
            translationKey="button_delete"
            accessibilityLabel={`${t('label_delete', 'Delete')} ${roster.name}`}
            onPress={() => confirmDeleteRoster(roster)}
            style={[styles.button, styles.delete]}
            textStyle={styles.deleteText}
          />
          <PillButton
            size="small"
            look="outline"
            label="EDIT ROSTER"
            translationKey="button_editRoster"
            accessibilityLabel={`${t('label_edit', 'Edit')} ${roster.name}`}
            onPress={edit}
            style={styles.button}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.s, marginLeft: 'auto' },
  // Little padding, so that both buttons can fit beside the salary.
  button: { paddingHorizontal: 10 },
  delete: { borderColor: colors.darkPink },
  deleteText: { color: colors.darkPink },
});
