import { StyleSheet, View } from 'react-native';
import { PillLabel } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import type { CalendarEventType, PackTemplate } from '@/data/records';
import { priceOf } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';

/** Packs that cost this much or more get no BUY label here. */
const NOT_FOR_SALE = 9999;

interface Props {
  type?: CalendarEventType;
  pack?: PackTemplate;
}

export function EventAction({ type, pack }: Props) {
  if (type === 'spinner') {
    return <PillLabel look="primary" label="SPIN NOW" translationKey="button_viewSpinner" />;
  }
  if (!pack) return null;
  if (pack.inventoryCount < 1) return <PillLabel label="OUT OF STOCK" translationKey="label_outOfStock" />;
  if (Number(pack.cost) >= NOT_FOR_SALE) return null;
  return (
    <View style={styles.offer}>
      <PillLabel look="primary" label="BUY" translationKey="button_buy" style={styles.buy} />
      <PriceView
        price={priceOf(pack)}
        costType={pack.costType}
        imageStyle={styles.coin}
        priceStyle={styles.price}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  offer: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    backgroundColor: colors.lightestPurple,
  },
  buy: { flexGrow: 1, paddingHorizontal: space.s },
  coin: { width: 12, height: 12, marginRight: 2 },
  price: {
    ...texts.label,
    ...fontNumberBold(),
    paddingVertical: 2,
    paddingRight: space.s,
    color: colors.white,
  },
});
