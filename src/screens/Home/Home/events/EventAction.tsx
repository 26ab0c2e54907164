import { StyleSheet, View } from 'react-native';
import { PriceView } from '@/components/ui/PriceView';
import type { CalendarEventType, PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { TranslatedText } from '@/translations/TranslatedText';

/** From here on a cost means "not for sale". */
const NOT_FOR_SALE = 9999;

interface Props {
  type?: CalendarEventType;
  pack?: PackTemplate;
}

/** What one can do now: spin, or buy at a price. */
export function EventAction({ type, pack }: Props) {
  if (type === 'spinner') return <Pill translationKey="button_viewSpinner" label="SPIN NOW" />;
  if (!pack) return null;
  if (pack.inventoryCount < 1) return <Pill translationKey="label_outOfStock" label="OUT OF STOCK" isQuiet />;
  if (pack.cost >= NOT_FOR_SALE) return null;
  return (
    <View style={styles.price}>
      <Pill translationKey="button_buy" label="BUY" />
      <PriceView
        price={pack.cost}
        costType={pack.costType}
        imageStyle={styles.coin}
        priceStyle={styles.amount}
      />
    </View>
  );
}

interface PillProps {
  translationKey: string;
  label: string;
  isQuiet?: boolean;
}

const Pill = ({ translationKey, label, isQuiet = false }: PillProps) => (
  <View style={[styles.pill, isQuiet && styles.quiet]}>
    <TranslatedText translationKey={translationKey} style={styles.label}>
      {label}
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  price: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    paddingRight: 6,
    borderRadius: 12,
    backgroundColor: colors.lightestPurple,
  },
  pill: {
    flexShrink: 1,
    height: 24,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 7,
    borderRadius: 12,
    backgroundColor: colors.darkPink,
  },
  quiet: { backgroundColor: colors.lightestPurple },
  label: { color: colors.white, fontSize: 9, ...fontNumberBold() },
  coin: { width: 12, height: 12, marginLeft: 4, marginRight: 2 },
  amount: { color: colors.white, fontSize: 9, ...fontNumberBold() },
});
