import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import type { OwnedPackGroup } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { PackRow } from '../PackRow';

interface Props {
  group: OwnedPackGroup;
  onPress: () => void;
}

/** The user's packs of one template. */
export function OwnedPackRow({ group: { name, packs }, onPress }: Props) {
  const { width } = useWindowDimensions();
  const packTemplate = packs[0]?.packTemplate;
  return (
    <PackRow name={name} onPress={onPress}>
      <View pointerEvents="none" style={styles.shade}>
        <PackTemplateImage packTemplate={packTemplate} thumbnail width={width} />
      </View>
      <View style={styles.picture}>
        <PackTemplateImage packTemplate={packTemplate} thumbnail />
      </View>
      <View style={styles.details}>
        <View style={styles.nameRow}>
          <Text style={styles.name}>{name}</Text>
          {packs.length > 1 && (
            <View style={styles.amount}>
              <Text style={styles.amountText}>{`x${packs.length}`}</Text>
            </View>
          )}
        </View>
        <View style={styles.view}>
          <Text style={styles.viewText}>View Packs</Text>
        </View>
      </View>
    </PackRow>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: -220, left: 0, opacity: 0.1 },
  picture: { height: 160, width: 96, marginRight: 16, alignItems: 'center' },
  details: { flex: 1, alignItems: 'flex-start' },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, color: colors.white, fontSize: 16, lineHeight: 21, ...fontWeightBlack() },
  amount: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10, backgroundColor: colors.white },
  amountText: { color: colors.darkPurple, fontSize: 10, ...fontNumberBold() },
  view: {
    height: 32,
    marginTop: 14,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: 16,
    backgroundColor: colors.darkPink,
  },
  viewText: { color: colors.white, fontSize: 11, textTransform: 'uppercase', ...fontWeightBlack() },
});
