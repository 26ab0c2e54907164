import { StyleSheet, View } from 'react-native';
import { TierBadge } from '@/components/ui/TierBadge';
import type { TreatmentChance } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { treatmentLabel } from './odds';

export function OddsRow({ odds }: { odds: TreatmentChance }) {
  return (
    <View style={styles.row}>
      <View style={styles.treatment}>
        <TierBadge tier={odds.tier} />
        <Text style={styles.name}>{treatmentLabel(odds)}</Text>
      </View>
      <Text style={styles.chance}>{`${odds.chance}%`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 44,
    paddingVertical: space.xs,
    marginHorizontal: space.page,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lightestPurple,
  },
  // On small phones, there may be no space for the name next to a long badge: it then wraps onto the next line.
  treatment: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  name: { ...texts.name, flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  chance: texts.figure,
});
