import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemTile } from '@/components/cards/ItemTile';
import type { MarketItem } from '@/routes/market';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { mintOf, useItemWords } from './itemTemplate';

interface Props {
  item: MarketItem;
  /** Of the tile. */
  width?: number;
  /** Under the name and the mint. */
  children?: ReactNode;
}

/** High enough for all kinds: nothing moves when a card's template has come. */
const SHAPE = 1.58;

/** What is for sale, in a row: its tile, and beside it what it is. */
export function ItemSummary({ item, width = 56, children }: Props) {
  const { name, kind } = useItemWords(item);
  const mint = mintOf(item);
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { width, minHeight: width * SHAPE }]}>
        <ItemTile {...item} width={width} size={width > 56 ? 'medium' : 'small'} />
      </View>
      <View style={styles.words}>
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
  words: { flex: 1 },
  // Also what is written from the right stands beside the tile.
  kind: { ...texts.label, textAlign: 'left' },
  name: { ...texts.name, textAlign: 'left' },
  mint: { ...texts.smallFigure, color: colors.darkGreen },
});
