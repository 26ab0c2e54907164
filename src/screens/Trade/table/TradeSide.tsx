import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { cardWidth } from './cardWidth';
import { InHeader, OutHeader } from './headers';

/** The largest size for an item's image, in points. */
export interface MaxSize {
  width: number;
  height: number;
}

interface Props {
  direction: TradeDirection;
  /** Number of items. Shown if there are several, because they may not all fit on the screen. */
  count: number;
  action?: ReactNode;
  children: (maxSize: MaxSize) => ReactNode;
}

export function TradeSide({ direction, count, action, children }: Props) {
  const { width, height } = useWindowDimensions();
  const maxWidth = cardWidth(height, width);
  // Until the row's height is known, assume that the widest card fits.
  const [rowHeight, setRowHeight] = useState(2 * maxWidth);
  const isIn = direction === 'in';
  const minHeight = MIN_HEIGHT * useFontScale();
  return (
    <View style={[styles.side, { minHeight }, isIn ? styles.in : styles.out]}>
      <View style={styles.band}>
        <View style={styles.heading}>
          {isIn ? <InHeader /> : <OutHeader />}
          {count > 1 && <Text style={styles.count}>{count}</Text>}
        </View>
        {action}
      </View>
      <View onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)} style={styles.row}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={StyleSheet.absoluteFill}
          contentContainerStyle={styles.items}
        >
          {children({ width: maxWidth, height: rowHeight - 2 * space.s })}
        </ScrollView>
      </View>
    </View>
  );
}

/** Enough for the heading and the texts next to a card, in points at the default font size. */
const MIN_HEIGHT = 184;

const styles = StyleSheet.create({
  side: { flex: 1 },
  in: { backgroundColor: colors.darkGreen05 },
  out: { backgroundColor: colors.darkPink05 },
  band: {
    minHeight: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: space.s,
    paddingHorizontal: space.page,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  count: { ...texts.figure, color: colors.white },
  // The items adapt to the row's height, and must not change it.
  row: { flex: 1 },
  items: { flexGrow: 1, alignItems: 'center', gap: space.page, paddingHorizontal: space.page },
});
