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
import { ItemForSale } from './ItemForSale';
import { messageStyles } from './messageStyles';
import { OfferEntry } from './OfferEntry';
import { SendingMessage } from './SendingMessage';

/**
 * First loads the current price, because the seller may have changed it. If that fails, the sheet sends the price that
 * the user saw, and the service refuses the purchase if that price is outdated.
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
  const isShortScreen = useWindowDimensions().height < 700;

  const isLoading = isFetching || !isFetchedAfterMount;
  const listing = isFetchedAfterMount && !error ? data : undefined;
  const { price, minOffer } = listing ?? { price: seenPrice, minOffer: seenMinOffer };

  const close = () => {
    // The screen below still shows the outdated listing, so refetch it.
    if (!isSent && (error || Number(price) !== Number(seenPrice))) {
      userItemsChanged();
      onRefused?.();
    }
    dismissOverlay(componentId);
  };
  const closeAnd = (callback?: () => void) => () => {
    if (dismissOverlay(componentId)) callback?.();
  };
  const stopOffering = () => setIsOffering(false);
  const goBack = isOffering ? stopOffering : close;
  const confirm = () => {
    const deal = { marketId, price, item };
    setIsSent(true);
    dispatch(
      isOffering
        ? offerPrice({ ...deal, typed: offer, onEnd: closeAnd(onRefused) })
        : buyItem({ ...deal, onBought: closeAnd(onPurchase), onRefused: closeAnd(onRefused) }),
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
        {/* On a short screen, the keyboard leaves no room for the item. */}
        {!(isShortScreen && isOffering) && (
          <ItemForSale
            item={item}
            seller={seller}
            price={price}
            seenPrice={seenPrice}
            isShortScreen={isShortScreen}
          />
        )}
        {isOwn ? (
          <TranslatedText translationKey="label_ownListing" multiline style={messageStyles.message}>
            This is your own listing.
          </TranslatedText>
        ) : isSent ? (
          <SendingMessage isOffering={isOffering} />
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
            loading={isSent || isLoading}
            disabled={isOffering && !isAmount(offer)}
            handlePress={confirm}
            style={styles.main}
            textStyle={styles.capitals}
          >
            {!isOffering && !isSent && !isLoading && <PriceView price={price} priceStyle={styles.price} />}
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
  main: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  capitals: { textTransform: 'uppercase' },
  price: texts.figure,
});
