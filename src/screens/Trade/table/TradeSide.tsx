import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { cardWidth } from './cardWidth';
import { InHeader, OutHeader } from './headers';

/** What an item's picture may take. */
export interface Room {
  width: number;
  height: number;
}

interface Props {
  direction: TradeDirection;
  /** Of items: more than one don't fit on the screen. */
  count: number;
  /** Beside the heading, such as a button that adds items. */
  action?: ReactNode;
  /** Draws the items. */
  children: (room: Room) => ReactNode;
}

/** One side of the table that a trade lies on: green for what comes, pink for what goes. */
export function TradeSide({ direction, count, action, children }: Props) {
  const { width, height } = useWindowDimensions();
  const widest = cardWidth(height, width);
  // Until the row is there, as high as the widest card.
  const [rowHeight, setRowHeight] = useState(2 * widest);
  const isIn = direction === 'in';
  const minHeight = LEAST_HEIGHT * useFontScale();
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
          {children({ width: widest, height: rowHeight - 2 * space.s })}
        </ScrollView>
      </View>
    </View>
  );
}

/** What stands beside a card needs so much. */
const LEAST_HEIGHT = 184;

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
  // The items take the height that there is, and don't ask for more.
  row: { flex: 1 },
  items: { flexGrow: 1, alignItems: 'center', gap: space.page, paddingHorizontal: space.page },
});
