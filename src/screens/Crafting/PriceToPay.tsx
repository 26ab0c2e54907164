import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { Coins } from './CraftCost';
import type { Prices } from './prices';
import { useIsCrafting } from './useIsCrafting';

/** The balances that don't suffice. One that isn't known is neither enough nor too little. */
export function useTooLow(prices: Prices): Prices {
  const funds = useAppSelector(({ auth }) => auth.funds);
  // What is being paid may have gone already.
  if (useIsCrafting()) return [];
  return prices.flatMap(([costType, price]): Prices => {
    const balance = funds?.[costType];
    return balance !== undefined && balance < price ? [[costType, balance]] : [];
  });
}

/** What a dialog's question is about, and whether the user has it. */
export const PriceToPay = ({ prices }: { prices: Prices }) => (
  <View style={styles.box}>
    <LargePrices prices={prices} />
    <TooLow prices={prices} />
  </View>
);

export const LargePrices = ({ prices }: { prices: Prices }) => (
  <View style={styles.coins}>
    {prices.map(([costType, price]) => (
      <Coins key={costType} costType={costType} amount={price} isLarge />
    ))}
  </View>
);

/** The balances that are too low for these prices. */
export function TooLow({ prices }: { prices: Prices }) {
  const tooLow = useTooLow(prices);
  if (tooLow.length === 0) return null;
  return (
    <View style={[styles.coins, styles.balances]}>
      <TranslatedText translationKey="label_youHaveOnly" style={styles.tooLow}>
        You only have
      </TranslatedText>
      {tooLow.map(([costType, balance]) => (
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
  tooLow: { ...texts.name, color: colors.darkPink },
});
