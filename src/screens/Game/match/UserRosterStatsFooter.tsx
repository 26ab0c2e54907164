/*
 * Shows the bonuses of a roster as a wrapping row of chips, with gains before losses.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { StatBonusChip } from '@/components/rosters/StatBonusChip';
import type { GameSide } from '@/data/records';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';

interface Props {
  roster: GameSide['roster'];
  style?: StyleProp<ViewStyle>;
}

export function UserRosterStatsFooter({ roster, style }: Props) {
  // A missing bonus counts as zero, and zeros pass neither filter below, so they get no chip. The
  // labels also serve as keys, so they must differ from each other in each language.
  const bonuses = [
    { label: t('label_cardLevel', 'CARD LEVEL'), value: roster.cardLevelBonus ?? 0 },
    { label: t('label_role', 'ROLE'), value: roster.roleChemistry ?? 0 },
    { label: t('label_country', 'COUNTRY'), value: roster.countryChemistry ?? 0 },
    { label: t('label_team', 'TEAM'), value: roster.teamChemistry ?? 0 },
    { label: t('label_map', 'MAP'), value: roster.mapBonus ?? 0 },
  ];
  // Both groups keep the order above: card level 5, role -2 and team 3 are shown as 5, 3, -2.
  return (
    <View style={[styles.row, style]}>
      {[...bonuses.filter(({ value }) => value > 0), ...bonuses.filter(({ value }) => value < 0)].map(
        (bonus) => (
          <StatBonusChip key={bonus.label} {...bonus} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs } });
