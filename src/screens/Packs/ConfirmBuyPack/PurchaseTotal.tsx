/*
 * Shows what is being bought and its total price. If the price per pack is no longer the seen one,
 * the old total is struck through beside the new one and a note is added. With 3 packs seen at 10
 * that now cost 12, it shows 30 struck through and then 36.
 */
import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { priceOf } from '../price';

interface Props {
  /**
   * The template as it is known now; its price is compared with `seenPrice`.
   */
  packTemplate: PackTemplate;
  amount: number;
  /** Price of one pack when the dialog was opened. */
  seenPrice: number;
}

export function PurchaseTotal({ packTemplate, amount, seenPrice }: Props) {
  const { name, costType } = packTemplate;
  const price = priceOf(packTemplate);
  // Compares prices per pack, so `amount` has no influence. A lower price counts as a change too.
  const hasChanged = price !== seenPrice;
  // The live region is rendered whether or not the price has changed, so a screen reader can
  // announce a new price that appears inside it.
  return (
    <View style={styles.total}>
      <Text style={styles.what}>{amount === 1 ? name : `${amount} × ${name}`}</Text>
      <View aria-live="polite" style={styles.prices}>
        {hasChanged && (
          <PriceView
            price={seenPrice * amount}
            costType={costType}
            imageStyle={styles.icon}
            priceStyle={styles.oldPrice}
          />
        )}
        <PriceView
          price={price * amount}
          costType={costType}
          imageStyle={styles.icon}
          priceStyle={styles.price}
        />
      </View>
      {hasChanged && (
        <TranslatedText translationKey="label_priceChanged" style={styles.change}>
          The price has changed.
        </TranslatedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  total: { alignItems: 'center', marginTop: space.l },
  what: { ...texts.name, textAlign: 'center' },
  prices: { flexDirection: 'row', alignItems: 'center', gap: space.m, marginTop: space.xs },
  icon: { width: 18, height: 18, marginRight: space.xs },
  price: texts.largeFigure,
  oldPrice: { ...texts.figure, color: colors.inactive, textDecorationLine: 'line-through' },
  change: { ...texts.note, marginTop: space.xs, color: colors.gold },
});
