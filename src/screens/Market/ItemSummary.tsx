import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemTile } from '@/components/cards/ItemTile';
import { tierName } from '@/components/ui/tierName';
import { seasonOf } from '@/data/format/seasons';
import type { MarketItem } from '@/routes/market';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import {
  type ItemTemplate,
  isCardTemplate,
  isPackTemplate,
  mintOf,
  nameOf,
  useItemTemplate,
} from './itemTemplate';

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
  const template = useItemTemplate(item);
  const mint = mintOf(item);
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { width, minHeight: width * SHAPE }]}>
        <ItemTile {...item} width={width} size={width > 56 ? 'medium' : 'small'} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.kind}>
          {template && kindOf(template)}
        </Text>
        <Text numberOfLines={2} style={styles.name}>
          {nameOf(template)}
        </Text>
        {mint && <Text style={styles.mint}>{mint}</Text>}
        {children}
      </View>
    </View>
  );
}

/** "Season 2022 · Superior". */
function kindOf(template: ItemTemplate): string {
  if (isPackTemplate(template)) return t('label_pack', 'Pack');
  const tier = isCardTemplate(template) ? template.treatment.tier : template.rarity;
  return `${seasonOf(template.properties.season).name} · ${tierName(tier)}`;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  tile: { justifyContent: 'center' },
  words: { flex: 1 },
  // Also what is written from the right stands beside the tile.
  kind: { ...texts.label, textAlign: 'left' },
  name: { ...texts.name, textAlign: 'left' },
  mint: { ...texts.figure, fontSize: 11, color: colors.darkGreen },
});
