import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { seasonOf } from '@/data/format/seasons';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  picture: ReactNode;
  season?: string | number;
  /** Which copy it is. */
  mint?: string;
  /** What it does to the scores. */
  children?: ReactNode;
}

/** An item on the table, with what there is to know about it at its side. */
export const TradedItem = ({ picture, season, mint, children }: Props) => (
  <View style={styles.item}>
    {picture}
    <View style={styles.facts}>
      {season !== undefined && <Text style={styles.season}>{seasonOf(season).name}</Text>}
      {mint !== undefined && <Text style={styles.mint}>{mint}</Text>}
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  facts: { minWidth: 116 },
  season: texts.label,
  mint: { ...fontWeightBlack(), color: colors.white, fontSize: 14, lineHeight: 20 },
});
