import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { Panel } from '@/components/ui/Panel';
import { useAskingPrice } from '@/data/queryHooks';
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
  /** The buyer of an incoming offer, or the seller of an outgoing one. */
  otherUser: User;
  label: string;
  note?: string;
  children: ReactNode;
}

export const OfferRow = ({ offer: { market, counterPrice }, otherUser, label, note, children }: Props) => (
  <Panel style={styles.row}>
    <ItemSummary item={withTemplate(market)}>
      <View style={styles.person}>
        <Avatar path={otherUser.avatar} size={20} />
        <Text numberOfLines={1} style={styles.username}>
          {otherUser.username}
        </Text>
      </View>
      <View style={styles.amount}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.price}>{dollars(counterPrice)}</Text>
      </View>
      <View style={styles.notes}>
        <ListPrice item={market} />
        {note !== undefined && <Text style={styles.note}>{note}</Text>}
      </View>
    </ItemSummary>
    <View style={styles.buttons}>{children}</View>
  </Panel>
);

function ListPrice({ item }: { item: MarketItem }) {
  const { data: price } = useAskingPrice({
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

/** Offers contain the template next to the card. Market components expect it inside the card. */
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
