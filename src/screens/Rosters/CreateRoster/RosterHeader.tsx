/*
 * Draws the editor's top bar with the roster's salary next to the cap, its level notches and its
 * rating badge. A rating above 0 also puts a gradient in the rating's color behind them.
 * `salaryColor` picks the color of the salary from the roster's own flag first and from the amount
 * second.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { getRosterOVRColor } from '@/components/rosters/rating';
import { salaryText } from '@/components/rosters/salaryText';
import type { UltimateTeamRoster } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

/**
 * Only printed next to the salary. Changing it doesn't change when a roster counts as over the
 * limit.
 */
const ROSTER_SALARY_CAP = 45_000;
/**
 * This is 90% of the cap. The comparison is strict, so 40,500 is still white and 40,501 is green.
 */
const HIGH_SALARY = 40_500;

/** Only the service decides whether a roster is over the cap, so don't compare its salary with the cap. */
function salaryColor({ salary = 0, salaryOverLimit }: UltimateTeamRoster): string {
  // Must come before the check of the amount: a salary of 46,250 over the limit is also above
  // `HIGH_SALARY` and would otherwise turn green.
  if (salaryOverLimit) return colors.darkPink;
  return salary > HIGH_SALARY ? colors.darkGreen : colors.white;
}

export function RosterHeader({ roster }: { roster: UltimateTeamRoster }) {
  // A missing rating becomes 0, which leaves out the gradient.
  const { rating = 0, level, salary } = roster;
  // The non-breaking spaces keep the cap together if it wraps to a new line, as on small phones.
  const cap = ` /\u00a0${salaryText(ROSTER_SALARY_CAP)}\u00a0${t('label_max', 'MAX')}`;
  return (
    <View style={styles.header}>
      {rating > 0 && (
        <LinearGradient
          colors={[colors.darkerPurple, getRosterOVRColor(rating)]}
          start={{ x: 0.25, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.gradient}
        />
      )}
      <View style={styles.salary}>
        <TranslatedText translationKey="label_currentSalary" style={texts.label}>
          CURRENT SALARY
        </TranslatedText>
        <Text style={[texts.figure, { color: salaryColor(roster) }]}>
          {salaryText(salary)}
          <Text style={texts.note}>{cap}</Text>
        </Text>
      </View>
      <RosterLevelNotches rating={rating} rosterLevel={level} />
      <RosterRatingBadge rating={rating} rosterLevel={level} size={32} fontSize={14} />
    </View>
  );
}

/**
 * `salary` takes up the free width and so pushes the notches and the badge to the right. The
 * gradient fills the header without taking part in its layout.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingVertical: space.xs,
    paddingHorizontal: space.page,
    backgroundColor: colors.darkerPurple,
  },
  gradient: { ...StyleSheet.absoluteFill, opacity: 0.3 },
  salary: { flex: 1 },
});
