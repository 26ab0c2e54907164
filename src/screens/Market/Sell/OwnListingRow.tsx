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
import { useItemLabels } from '../itemTemplate';
import { PriceField } from '../PriceField';
import { amountToSend, dollars, incomeOf, isPrice, priceText } from '../prices';
import { delistMarketItem } from './delistMarketItem';
import { updateMarketItemPrice } from './updateMarketItemPrice';

export function OwnListingRow({ listing }: { listing: OwnMarketListing }) {
  const { marketId, price } = listing;
  const dispatch = useAppDispatch();
  const isBusy = useAppSelector(({ screens }) => screens.market.Sell.busy.includes(marketId));
  const { name } = useItemLabels(listing);
  // After an update, show `saved.price` until the refetched list no longer has the old price.
  const [saved, setSaved] = useState<Record<'listed' | 'price', Amount>>({ listed: price, price });
  if (saved.listed !== price) setSaved({ listed: price, price });
  const [typed, setTyped] = useState<string>();
  const text = typed ?? priceText(saved.price);
  const newPrice = amountToSend(text);
  const isChanged = Number(newPrice) !== Number(saved.price);
  const update = () => {
    const onUpdated = () => {
      setSaved({ listed: price, price: newPrice });
      // If the user has typed another price since pressing UPDATE, keep it.
      setTyped((latest) => (latest === typed ? undefined : latest));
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
  // Wide enough for a price like 999.99, even on a narrow phone.
  field: { flex: 1.2 },
  button: { flex: 1, minHeight: 50, paddingHorizontal: space.s },
  remove: { color: colors.negative },
});
