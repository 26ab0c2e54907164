import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemTile } from '@/components/cards/ItemTile';
import type { MarketItem } from '@/routes/market';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { mintOf, useItemLabels } from './itemTemplate';

interface Props {
  item: MarketItem;
  /** Width of the tile. */
  width?: number;
  children?: ReactNode;
}

/**
 * Minimum height of the tile, divided by its width. Enough for all cards since 2020, so that the layout doesn't jump
 * when a template loads.
 */
const TILE_RATIO = 1.58;

export function ItemSummary({ item, width = 56, children }: Props) {
  const { name, kind } = useItemLabels(item);
  const mint = mintOf(item);
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { width, minHeight: width * TILE_RATIO }]}>
        <ItemTile {...item} width={width} size={width > 56 ? 'medium' : 'small'} />
      </View>
      <View style={styles.labels}>
        <Text numberOfLines={1} style={styles.kind}>
          {kind}
        </Text>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {mint && <Text style={styles.mint}>{mint}</Text>}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  tile: { justifyContent: 'center' },
  labels: { flex: 1 },
  // By default, names in right-to-left scripts may be aligned to the far side, away from the tile.
  kind: { ...texts.label, textAlign: 'left' },
  name: { ...texts.name, textAlign: 'left' },
  mint: { ...texts.smallFigure, color: colors.darkGreen },
});
