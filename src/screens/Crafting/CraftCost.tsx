import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { CraftingPlan } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { type Coin, pricesOf } from './prices';

interface CoinsProps {
  costType: Coin;
  amount: number | undefined;
  isLarge?: boolean;
}

export const Coins = ({ costType, amount, isLarge = false }: CoinsProps) => (
  <PriceView
    whole
    costType={costType}
    price={amount}
    imageStyle={isLarge ? styles.largeCoin : styles.coin}
    priceStyle={isLarge ? styles.largeAmount : styles.amount}
  />
);

/** The items that a craft uses up aren't included. */
export const CraftCost = ({ plan }: { plan: CraftingPlan }) => (
  <View style={styles.row}>
    {pricesOf(plan).map(([costType, price]) => (
      <Coins key={costType} costType={costType} amount={price} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  coin: { width: 14, height: 14, marginRight: space.xs },
  amount: { ...fontNumberBold(), fontSize: 12, lineHeight: 18, color: colors.white },
  largeCoin: { width: 18, height: 18, marginRight: space.xs },
  largeAmount: texts.largeFigure,
});
