/*
 * Shows the roster's stats as chips, divided by sign into bonuses and penalties. `statsOf`
 * supplies the labeled values, and a value of 0 appears in neither section. Without bonuses their
 * section stays and says N/A, while an empty penalties section is left out.
 */
import { StyleSheet, View } from 'react-native';
import { StatBonusChip } from '@/components/rosters/StatBonusChip';
import { PageSection } from '@/components/ui/PageSection';
import type { UltimateTeamRoster } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { statsOf } from './stats';

export function RosterStats({ stats }: Pick<UltimateTeamRoster, 'stats'>) {
  const lines = statsOf(stats);
  const bonuses = lines.filter(({ value }) => value > 0);
  const penalties = lines.filter(({ value }) => value < 0);
  return (
    <>
      <PageSection title="BONUSES" titleTranslationKey="label_bonuses">
        {bonuses.length > 0 ? <Chips lines={bonuses} /> : <NotAvailable />}
      </PageSection>
      {penalties.length > 0 && (
        <PageSection title="PENALTIES" titleTranslationKey="label_penalties">
          <Chips lines={penalties} />
        </PageSection>
      )}
    </>
  );
}

/**
 * The labels serve as React keys, so they must be unique within a list.
 */
const Chips = ({ lines }: { lines: ReturnType<typeof statsOf> }) => (
  <View style={styles.chips}>
    {lines.map((line) => (
      <StatBonusChip key={line.label} {...line} />
    ))}
  </View>
);

/**
 * Exported because `RosterMaps` shows the same text for an empty shelf.
 */
export const NotAvailable = () => (
  <TranslatedText translationKey="label_notAvailable" style={texts.body}>
    N/A
  </TranslatedText>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
});
