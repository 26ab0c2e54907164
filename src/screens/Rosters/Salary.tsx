import { StyleSheet, View } from 'react-native';
import { salaryText } from '@/components/rosters/salaryText';
import type { UltimateTeamRoster } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

interface Props {
  roster: UltimateTeamRoster;
  /** Shown if the roster has no salary. */
  dash?: string;
}

export function Salary({ roster: { salary, salaryOverLimit }, dash }: Props) {
  return (
    <View>
      <TranslatedText translationKey="label_currentSalary" style={texts.label}>
        CURRENT SALARY
      </TranslatedText>
      <View style={styles.amount}>
        <Text style={[texts.figure, salaryOverLimit && styles.over]}>{salaryText(salary, dash)}</Text>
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
});
