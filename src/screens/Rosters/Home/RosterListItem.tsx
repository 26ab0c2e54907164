import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { RosterRow } from '@/components/rosters/RosterRow';
import { salaryText } from '@/components/rosters/salaryText';
import { PillButton } from '@/components/ui/PillButton';
import type { UltimateTeamRoster } from '@/data/records';
import { confirmDeleteRoster } from '@/routes/rosters';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { editRoster } from '../editRoster';

interface Props {
  /** The list's own, on whose stack the editor opens. */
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
            accessibilityLabel={`Delete ${roster.name}`}
            onPress={() => confirmDeleteRoster(roster)}
            style={[styles.button, styles.delete]}
            textStyle={styles.deleteText}
          />
          <PillButton
            size="small"
            look="outline"
            label="EDIT ROSTER"
            translationKey="button_editRoster"
            accessibilityLabel={`Edit ${roster.name}`}
            onPress={edit}
            style={styles.button}
          />
        </View>
      }
    />
  );
}

function Salary({ roster: { salary, salaryOverLimit } }: Pick<Props, 'roster'>) {
  return (
    <View>
      <TranslatedText translationKey="label_currentSalary" style={texts.label}>
        CURRENT SALARY
      </TranslatedText>
      <View style={styles.amount}>
        <Text style={[texts.figure, salaryOverLimit && styles.over]}>{salaryText(salary)}</Text>
        {salaryOverLimit && (
          <TranslatedText translationKey="label_salaryExceeded" style={styles.overTag}>
            OVER SALARY
          </TranslatedText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  over: { color: colors.darkPink },
  overTag: {
    ...texts.label,
    paddingHorizontal: space.xs,
    borderRadius: corner.badge,
    backgroundColor: colors.darkPink20,
    color: colors.darkPink,
  },
  buttons: { flexDirection: 'row', gap: space.s, marginLeft: 'auto' },
  // Beside the widest salary there is just room for both.
  button: { paddingHorizontal: 10 },
  delete: { borderColor: colors.darkPink },
  deleteText: { color: colors.darkPink },
});
