import { StyleSheet, View } from 'react-native';
import { TierBadge } from '@/components/ui/TierBadge';
import type { TreatmentChance } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { treatmentLabel } from './odds';

/** How often a treatment lies in the pack. */
export function OddsRow({ odds }: { odds: TreatmentChance }) {
  return (
    <View style={styles.row}>
      <TierBadge tier={odds.tier} />
      <Text numberOfLines={1} style={styles.name}>
        {treatmentLabel(odds)}
      </Text>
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
    marginHorizontal: space.page,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lightestPurple,
  },
  name: { ...texts.name, flex: 1 },
  chance: texts.figure,
});
