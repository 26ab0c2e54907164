/*
 * Shows the user's balances as a row of pills, one for each requested currency and in the order
 * given, read from the signed-in user's funds in the store.
 */
import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';

/**
 * The keys are also the accepted cost types and the field names looked up in `funds`, so a new
 * currency needs an entry here first.
 */
const BACKGROUNDS = {
  usd: colors.positive20,
  silvercoins: colors.transwhite10,
  deruduvi: colors.nuvcoinYellow15,
};

export function Balances({ costTypes }: { costTypes: (keyof typeof BACKGROUNDS)[] }) {
  // May be missing, in which case the pills are still drawn, with an undefined price.
  const funds = useAppSelector(({ auth }) => auth.funds);
  return (
    <View style={styles.row}>
      {costTypes.map((costType) => (
        <View key={costType} style={[styles.pill, { backgroundColor: BACKGROUNDS[costType] }]}>
          <PriceView
            price={funds?.[costType]}
            costType={costType}
            whole={costType !== 'usd'}
            priceStyle={styles.amount}
            imageStyle={styles.coin}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  pill: { flexGrow: 1, padding: space.s, borderRadius: corner.round },
  amount: texts.figure,
  coin: { width: 16, height: 16, marginRight: 6 },
});
