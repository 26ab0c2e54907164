import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { PriceView } from '@/components/ui/PriceView';
import { SheetButton } from '@/components/ui/SheetButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useMarketListing, userItemsChanged } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { isAmount } from '../prices';
import { BuyQuestion } from './BuyQuestion';
import { buyItem, offerPrice } from './deals';
import { OfferEntry } from './OfferEntry';
import { OfferedItem } from './OfferedItem';
import { SendingWords } from './SendingWords';
import { words } from './words';

/**
 * Asks before an item is bought, or what the buyer would pay for it instead. First it reads the price again, which
 * the seller may have changed. Where only sellers may read it, the service judges the one that was seen. The answer to
 * either question closes it.
 */
export default function ConfirmMarketPurchase({
  componentId,
  marketId,
  price: seenPrice,
  minOffer: seenMinOffer,
  item,
  seller,
  onPurchase,
  onRefused,
}: ShownScreenProps<'nuvra.screens.market.ConfirmMarketPurchase'>) {
  const dispatch = useAppDispatch();
  const isOwn = useAppSelector(({ auth }) => Number(auth.user?.id) === Number(seller?.id));
  const [isOffering, setIsOffering] = useState(false);
  const [offer, setOffer] = useState('');
  const [isSent, setIsSent] = useState(false);
  const { data, error, isFetching, isFetchedAfterMount } = useMarketListing(marketId, isSent);
  const isShort = useWindowDimensions().height < 700;

  const isReading = isFetching || !isFetchedAfterMount;
  const listing = isFetchedAfterMount && !error ? data : undefined;
  const { price, minOffer } = listing ?? { price: seenPrice, minOffer: seenMinOffer };

  const close = () => {
    // Then what lies beneath is out of date as well.
    if (!isSent && (error || Number(price) !== Number(seenPrice))) {
      userItemsChanged();
      onRefused?.();
    }
    dismissOverlay(componentId);
  };
  const closeAnd = (then?: () => void) => () => {
    if (dismissOverlay(componentId)) then?.();
  };
  const stopOffering = () => setIsOffering(false);
  const goBack = isOffering ? stopOffering : close;
  const confirm = () => {
    const wanted = { marketId, price, item };
    setIsSent(true);
    dispatch(
      isOffering
        ? offerPrice({ ...wanted, typed: offer, onAnswer: closeAnd(onRefused) })
        : buyItem({ ...wanted, onBought: closeAnd(onPurchase), onRefused: closeAnd(onRefused) }),
    );
  };

  return (
    <BottomSheet {...titleOf(isSent, isOffering)} onBack={isSent ? undefined : goBack}>
      <ScrollView
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        {/* The keyboard takes half of a short screen. */}
        {!(isShort && isOffering) && (
          <OfferedItem item={item} seller={seller} price={price} seenPrice={seenPrice} isShort={isShort} />
        )}
        {isOwn ? (
          <TranslatedText translationKey="label_ownListing" multiline style={words.message}>
            This is your own listing.
          </TranslatedText>
        ) : isSent ? (
          <SendingWords isOffering={isOffering} />
        ) : isOffering ? (
          <OfferEntry price={price} offer={offer} onChange={setOffer} />
        ) : (
          <BuyQuestion onMakeOffer={minOffer ? () => setIsOffering(true) : undefined} />
        )}
      </ScrollView>
      <View style={styles.actions}>
        {!isSent && (
          <SheetButton
            label={isOffering ? 'NO THANKS' : 'CANCEL'}
            translationKey={isOffering ? 'button_noThanks' : 'cancel'}
            handlePress={goBack}
            style={styles.secondary}
          />
        )}
        {!isOwn && (
          <SheetButton
            primary
            label={isOffering ? 'MAKE OFFER' : 'Buy Now'}
            translationKey={isOffering ? 'button_makeOffer' : 'button_buyNow'}
            loading={isSent || isReading}
            disabled={isOffering && !isAmount(offer)}
            handlePress={confirm}
            style={styles.main}
            textStyle={styles.capitals}
          >
            {!isOffering && !isSent && !isReading && <PriceView price={price} priceStyle={styles.price} />}
          </SheetButton>
        )}
      </View>
    </BottomSheet>
  );
}

function titleOf(isSent: boolean, isOffering: boolean) {
  if (!isSent) return { title: 'Purchase Item', titleTranslationKey: 'label_purchaseItem' };
  return isOffering
    ? { title: 'Sending Offer', titleTranslationKey: 'label_sendingOffer' }
    : { title: 'Confirming Purchase', titleTranslationKey: 'label_confirmingPurchase' };
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.l, paddingHorizontal: space.page },
  actions: { flexDirection: 'row', gap: 10, marginTop: space.l, marginHorizontal: space.page },
  secondary: { marginRight: 0 },
  // The price goes below words that leave it no room.
  main: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  capitals: { textTransform: 'uppercase' },
  price: texts.figure,
});
