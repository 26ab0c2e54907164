/*
 * Draws what a pack costs: the regular price, and during a sale the sale price in a green box
 * after it. Both use the same cost type and icon size.
 */
import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';

export function PackPrice({ pack }: { pack: PackTemplate }) {
  // The regular price is left out only during a sale that doesn't change it. The comparison uses
  // numbers because prices may be strings: '1000' and '1000.00' count as equal and give one price,
  // while 1000 and 750 give a struck-through 1000 and then 750.
  const { cost, saleCost, sale, costType } = pack;
  return (
    <View style={styles.row}>
      {(!sale || Number(saleCost) !== Number(cost)) && (
        <PriceView
          price={cost}
          costType={costType}
          imageStyle={styles.icon}
          priceStyle={[styles.price, sale && styles.regular]}
        />
      )}
      {sale && (
        <View style={styles.sale}>
          <PriceView
            price={saleCost}
            costType={costType}
            imageStyle={styles.icon}
            priceStyle={styles.price}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, alignItems: 'center', gap: space.s },
  icon: { width: 16, height: 16, marginRight: space.xs },
  price: texts.figure,
  regular: { color: colors.inactive, textDecorationLine: 'line-through' },
  sale: {
    paddingVertical: 3,
    paddingHorizontal: space.s,
    borderRadius: corner.inner,
    backgroundColor: colors.darkGreen,
  },
});
