import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { RowAction } from '@/components/ui/RowAction';
import type { OwnedPackGroup } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PackPill } from '../PackPill';
import { PackRow } from '../PackRow';

interface Props {
  group: OwnedPackGroup;
  /** Whether all of the user's packs have loaded. Until then, the group may lack some. */
  isComplete: boolean;
  onPress: () => void;
}

export function OwnedPackRow({ group: { name, packs }, isComplete, onPress }: Props) {
  const { width } = useWindowDimensions();
  const packTemplate = packs[0]?.packTemplate;
  return (
    <PackRow disabled={!isComplete} onPress={onPress}>
      <View pointerEvents="none" style={styles.backdrop}>
        <PackTemplateImage packTemplate={packTemplate} thumbnail width={width} />
      </View>
      <View style={styles.image}>
        <PackTemplateImage packTemplate={packTemplate} thumbnail />
      </View>
      <View style={styles.details}>
        <View style={styles.nameRow}>
          <Text style={styles.name}>{name}</Text>
          {isComplete && packs.length > 1 && (
            <PackPill text={`x${packs.length}`} color={colors.darkPurple} background={colors.white} />
          )}
        </View>
        {isComplete && <RowAction label="View Packs" />}
      </View>
    </PackRow>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: -220, left: 0, opacity: 0.1 },
  image: { width: 96, height: 160, alignItems: 'center' },
  details: { flex: 1, alignItems: 'flex-start', gap: space.m },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { ...texts.name, flexShrink: 1 },
});
