import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { Panel } from '@/components/ui/Panel';
import { useAskedPrice } from '@/data/queryHooks';
import type { MarketCounterOffer, User } from '@/data/records';
import type { MarketItem } from '@/routes/market';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { ItemSummary } from '../ItemSummary';
import { itemIdOf, templateIdOf, typeOf } from '../itemTemplate';
import { dollars } from '../prices';

interface Props {
  offer: MarketCounterOffer;
  /** The user at the other end. */
  other: User;
  /** What the amount is: who has offered it. */
  label: string;
  /** Under the amount. */
  note?: string;
  /** The buttons. */
  children: ReactNode;
}

/** Another price for a listed item. */
export const OfferRow = ({ offer: { market, counterPrice }, other, label, note, children }: Props) => (
  <Panel style={styles.row}>
    <ItemSummary item={withTemplate(market)}>
      <View style={styles.person}>
        <Avatar path={other.avatar} size={20} />
        <Text numberOfLines={1} style={styles.username}>
          {other.username}
        </Text>
      </View>
      <View style={styles.amount}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.price}>{dollars(counterPrice)}</Text>
      </View>
      <View style={styles.notes}>
        <AskedPrice item={market} />
        {note !== undefined && <Text style={styles.note}>{note}</Text>}
      </View>
    </ItemSummary>
    <View style={styles.buttons}>{children}</View>
  </Panel>
);

/** To judge the offer by. */
function AskedPrice({ item }: { item: MarketItem }) {
  const { data: price } = useAskedPrice({
    type: typeOf(item),
    templateId: templateIdOf(item),
    id: itemIdOf(item),
  });
  return (
    <Text style={styles.note}>
      {t('label_listPrice', 'LIST PRICE')} {price ? dollars(price) : '–'}
    </Text>
  );
}

/** The listed card and its template come apart. */
const withTemplate = ({ card, cardTemplate, sticker, pack }: MarketCounterOffer['market']): MarketItem => ({
  card: card && { ...card, cardTemplate },
  sticker,
  pack,
});

const styles = StyleSheet.create({
  row: { gap: space.m, marginBottom: space.m },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginTop: space.xs },
  username: { ...texts.note, flexShrink: 1 },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s, marginTop: space.xs },
  label: texts.label,
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
  note: { ...texts.note, textAlign: 'left' },
  price: texts.largeFigure,
  buttons: { flexDirection: 'row', gap: space.s },
});
