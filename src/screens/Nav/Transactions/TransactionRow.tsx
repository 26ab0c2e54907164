/*
 * Renders one transaction as a card with its date, description, optional title and price.
 * Purchases get a pink background instead of the teal one, and missing texts don't prevent the
 * rest from showing.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { Transaction } from '@/data/records';
import { isPurchase } from '@/data/user/isPurchase';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold, fontWeightSemiBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function TransactionRow({ transaction }: { transaction: Transaction }) {
  // The default replaces only an undefined description. `details` may be missing too, so its title
  // is read with `?.` and gets no line if it is empty.
  const { created, description = '', details, amount, costType } = transaction;
  // The purchase style comes second in the array, so its background wins over the row's. The date
  // format gives texts such as "March 5th 2021, 4:07pm".
  return (
    <View style={[styles.row, isPurchase(transaction) && styles.purchase]}>
      <Text style={styles.date}>{formatDate(created, 'MMMM Do YYYY, h:mma')}</Text>
      <Text style={styles.description}>{description}</Text>
      {details?.title ? <Text style={styles.title}>{details.title}</Text> : null}
      <PriceView price={amount} costType={costType} imageStyle={styles.coin} priceStyle={styles.amount} />
    </View>
  );
}

/**
 * `fontSize` and `color` come after the spread font styles so that they take precedence over any
 * values from there.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'flex-start',
    marginBottom: space.xs,
    marginHorizontal: space.s,
    padding: space.m,
    borderRadius: corner.inner,
    backgroundColor: colors.darkTeal10,
  },
  purchase: { backgroundColor: colors.darkPink10 },
  date: { ...fontWeightSemiBold(), fontSize: 12, lineHeight: 16, color: colors.inactive70 },
  description: {
    ...fontWeightExtraBold(),
    fontSize: Platform.OS === 'ios' ? 16 : 14,
    lineHeight: 20,
    color: colors.white,
  },
  title: { ...texts.name, ...fontWeightExtraBold(), color: colors.inactive },
  coin: { width: 15, height: 15, marginRight: space.xs },
  amount: { fontFamily: 'Russo One', fontSize: 15, color: colors.white },
});
