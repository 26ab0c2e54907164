import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Amount, OwnMarketListing } from '@/data/records';
import { showAlert } from '@/platform/alert';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { ItemSummary } from '../ItemSummary';
import { useItemWords } from '../itemTemplate';
import { PriceField } from '../PriceField';
import { dollars, incomeOf, isPrice, priceText, sentAmount } from '../prices';
import { delistMarketItem } from './delistMarketItem';
import { updateMarketItemPrice } from './updateMarketItemPrice';

/** One of the user's listings. Another price makes its button change the listing, else it takes it down. */
export function OwnListingRow({ listing }: { listing: OwnMarketListing }) {
  const { marketId, price } = listing;
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector(({ screens }) => screens.market.Sell.busy.includes(marketId));
  const { name } = useItemWords(listing);
  // A new price holds until the list has another one, perhaps from another phone.
  const [known, setKnown] = useState<Record<'listed' | 'price', Amount>>({ listed: price, price });
  if (known.listed !== price) setKnown({ listed: price, price });
  const [typed, setTyped] = useState<string>();
  const text = typed ?? priceText(known.price);
  const newPrice = sentAmount(text);
  const isChanged = Number(newPrice) !== Number(known.price);
  const update = () => {
    const onUpdated = () => {
      setKnown({ listed: price, price: newPrice });
      // What has been typed since is the next price.
      setTyped((since) => (since === typed ? undefined : since));
    };
    dispatch(updateMarketItemPrice(marketId, { price: newPrice }, { onUpdated }));
  };

  const askToRemove = () =>
    showAlert({
      title: t('label_removeListing', 'Remove from the market?'),
      message: name,
      cancelable: true,
      buttons: [
        { text: t('button_cancel', 'Cancel'), style: 'cancel' },
        {
          text: t('button_remove', 'REMOVE'),
          style: 'destructive',
          onPress: () => dispatch(delistMarketItem(marketId, listing)),
        },
      ],
    });

  return (
    <Panel style={styles.row}>
      <ItemSummary item={listing} />
      <View style={styles.labels}>
        <TranslatedText translationKey="label_current-price" style={styles.label}>
          CURRENT PRICE
        </TranslatedText>
        <Text style={styles.label}>
          {t('label_youReceive', 'YOU RECEIVE')} {dollars(incomeOf(text))}
        </Text>
      </View>
      <View style={styles.price}>
        <View style={styles.field}>
          <PriceField
            label={`${t('label_current-price', 'CURRENT PRICE')}, ${name}`}
            value={text}
            onChange={setTyped}
            disabled={isBusy}
          />
        </View>
        {isChanged ? (
          <PillButton
            look="success"
            label="UPDATE"
            translationKey="button_update"
            accessibilityLabel={`${t('button_update', 'UPDATE')} ${name}`}
            loading={isBusy}
            disabled={!isPrice(text)}
            onPress={update}
            style={styles.button}
          />
        ) : (
          <PillButton
            look="quietOnPanel"
            label="REMOVE"
            translationKey="button_remove"
            accessibilityLabel={`${t('button_remove', 'REMOVE')} ${name}`}
            loading={isBusy}
            onPress={askToRemove}
            style={styles.button}
            textStyle={styles.remove}
          />
        )}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: space.m },
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.m,
    marginTop: space.m,
  },
  label: texts.label,
  price: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginTop: space.xs },
  // On a narrow phone, too, with room for three digits before the point.
  field: { flex: 1.2 },
  button: { flex: 1, minHeight: 50, paddingHorizontal: space.s },
  remove: { color: colors.negative },
});
