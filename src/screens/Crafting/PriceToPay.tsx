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
export function PriceToPay({ prices }: { prices: Prices }) {
  const tooLow = useTooLow(prices);
  return (
    <View style={styles.box}>
      <View style={styles.coins}>
        {prices.map(([costType, price]) => (
          <Coins key={costType} costType={costType} amount={price} isLarge />
        ))}
      </View>
      {tooLow.length > 0 && (
        <View style={styles.coins}>
          <TranslatedText translationKey="label_youHaveOnly" style={styles.tooLow}>
            You only have
          </TranslatedText>
          {tooLow.map(([costType, balance]) => (
            <Coins key={costType} costType={costType} amount={balance} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.xs, marginVertical: space.s },
  coins: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
  },
  tooLow: { ...texts.name, color: colors.darkPink },
});
