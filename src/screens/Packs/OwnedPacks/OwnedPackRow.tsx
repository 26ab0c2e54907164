import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { OwnedPackGroup } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  group: OwnedPackGroup;
  onPress: () => void;
}

/** The user's packs of one template. */
export function OwnedPackRow({ group: { name, packs }, onPress }: Props) {
  const { width } = useWindowDimensions();
  const packTemplate = packs[0]?.packTemplate;
  return (
    <DebouncedButton accessibilityLabel={name} onPress={onPress} style={styles.row}>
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
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 20,
    marginBottom: 12,
    padding: 12,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.darkPurple,
  },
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
