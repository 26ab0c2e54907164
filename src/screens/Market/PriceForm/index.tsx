import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer } from '@/components/ui/Footer';
import { FormScroll } from '@/components/ui/FormScroll';
import { Panel } from '@/components/ui/Panel';
import { useMarketResults } from '@/data/queryHooks';
import type { MarketItem } from '@/routes/market';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ItemSummary } from '../ItemSummary';
import { templateIdOf, typeOf } from '../itemTemplate';
import { PriceField } from '../PriceField';
import { dollars } from '../prices';
import type { Prices } from './usePrices';

interface Props {
  item: MarketItem;
  prices: Prices;
  children: ReactNode;
}

export function PriceForm({ item, prices, children }: Props) {
  const { income, price, minOffer, setIncome, setPrice, setMinOffer } = prices;
  return (
    <View style={styles.screen}>
      <FormScroll contentStyle={styles.form}>
        <Panel>
          <ItemSummary item={item}>
            <FloorPrice item={item} />
          </ItemSummary>
        </Panel>
        <TranslatedText translationKey="label_commissionDescription" multiline style={styles.note}>
          Brivo collects a 10% commission on all market sales and shares revenue with partners to support the
          ecosystem.
        </TranslatedText>
        <View style={styles.pair}>
          <Amount label={t('label_youReceive', 'YOU RECEIVE')} value={income} onChange={setIncome} />
          <Amount label={t('label_listPrice', 'LIST PRICE')} value={price} onChange={setPrice} />
        </View>
        <TranslatedText translationKey="label_setMinOffer" multiline style={styles.note}>
          Set a minimum offer to avoid a spam of low offers. Leave blank to not allow offers.
        </TranslatedText>
        <Amount
          label={t('label_minOfferThreshold', 'MIN OFFER THRESHOLD')}
          value={minOffer}
          onChange={setMinOffer}
        />
      </FormScroll>
      <Footer>{children}</Footer>
    </View>
  );
}

/** Shows the lowest price on the market for this item's template. The user's own listing counts too. */
function FloorPrice({ item }: { item: MarketItem }) {
  const { data } = useMarketResults({ type: typeOf(item), templateId: templateIdOf(item), sort: 'price' });
  const cheapest = data?.pages[0]?.[0];
  return (
    <View style={styles.floor}>
      <TranslatedText translationKey="label_marketFloorPrice" style={styles.label}>
        MARKET FLOOR PRICE:
      </TranslatedText>
      <Text style={styles.floorPrice}>{cheapest ? dollars(cheapest.price) : '–'}</Text>
    </View>
  );
}

interface AmountProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
}

const Amount = ({ label, ...field }: AmountProps) => (
  <View style={styles.amount}>
    <Text style={styles.label}>{label}</Text>
    <PriceField label={label} {...field} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  form: { gap: space.l, padding: space.page },
  pair: { flexDirection: 'row', gap: space.m },
  amount: { flex: 1, gap: space.xs },
  label: texts.label,
  note: texts.body,
  floor: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s, marginTop: space.s },
  floorPrice: texts.figure,
});
