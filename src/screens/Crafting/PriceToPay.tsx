/*
 * Shows the prices of a crafting action and, where the user's funds fall short, the balances that
 * are too low. The parts are exported separately so that they can also be placed apart from each
 * other.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { Coins } from './CraftCost';
import type { Prices } from './prices';
import { useIsCrafting } from './useIsCrafting';

/** Returns the balances that are too low for these prices. Balances that haven't loaded are left out. */
export function useLowBalances(prices: Prices): Prices {
  // Read before the early return below, so that the hooks run in the same order on every render.
  const funds = useAppSelector(({ auth }) => auth.funds);
  // While the user is paying, the price may already have been deducted, so don't warn.
  if (useIsCrafting()) return [];
  // The pairs returned hold the balance, not the price or the difference: with a price of 50 and a
  // balance of 30, the result has 30. A balance equal to the price is enough. A balance of 0 is
  // reported, because only undefined counts as not loaded.
  return prices.flatMap(([costType, price]): Prices => {
    const balance = funds?.[costType];
    return balance !== undefined && balance < price ? [[costType, balance]] : [];
  });
}

export const PriceToPay = ({ prices }: { prices: Prices }) => (
  <View style={styles.box}>
    <LargePrices prices={prices} />
    <LowBalancesWarning prices={prices} />
  </View>
);

export const LargePrices = ({ prices }: { prices: Prices }) => (
  <View style={styles.coins}>
    {prices.map(([costType, price]) => (
      <Coins key={costType} costType={costType} amount={price} isLarge />
    ))}
  </View>
);

export function LowBalancesWarning({ prices }: { prices: Prices }) {
  const lowBalances = useLowBalances(prices);
  if (lowBalances.length === 0) return null;
  return (
    <View style={[styles.coins, styles.balances]}>
      <TranslatedText translationKey="label_youHaveOnly" style={styles.warning}>
        You only have
      </TranslatedText>
      {lowBalances.map(([costType, balance]) => (
        <Coins key={costType} costType={costType} amount={balance} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: space.s },
  coins: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
  },
  balances: { marginTop: space.xs },
  warning: { ...texts.name, color: colors.darkPink },
});
