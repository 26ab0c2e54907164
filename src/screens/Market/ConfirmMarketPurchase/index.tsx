import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { PillButton } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useMarketListing } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { BuyQuestion } from './BuyQuestion';
import { buyItem, offerPrice } from './deals';
import { OfferEntry } from './OfferEntry';
import { OfferedItem } from './OfferedItem';
import { words } from './words';

const SHORT = 700;

/** Asks before an item is bought, or what the buyer would pay for it instead. The answer to either closes it. */
export default function ConfirmMarketPurchase({
  componentId,
  marketId,
  price,
  minOffer,
  onPurchase,
  onRefused,
}: ShownScreenProps<'nuvra.screens.market.ConfirmMarketPurchase'>) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [isOffering, setIsOffering] = useState(false);
  const [offer, setOffer] = useState('');
  const [isSent, setIsSent] = useState(false);
  const { data: listing, isError } = useMarketListing(marketId, isSent);
  // The keyboard takes half of a short screen.
  const isCramped = useWindowDimensions().height < SHORT && isOffering;
  const isOwn = listing !== undefined && listing.user.id === userId;

  const close = () => dismissOverlay(componentId);
  const stopOffering = () => setIsOffering(false);
  const goBack = isOffering ? stopOffering : close;
  const confirm = () => {
    setIsSent(true);
    const offered = { marketId, price, listing, onAnswer: close };
    dispatch(
      isOffering
        ? offerPrice({ ...offered, typed: offer })
        : buyItem({ ...offered, onBought: onPurchase, onRefused }),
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
        {!isError && !isCramped && <OfferedItem listing={listing} price={price} />}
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
          <PillButton
            label={isOffering ? 'NO THANKS' : 'CANCEL'}
            translationKey={isOffering ? 'button_noThanks' : 'cancel'}
            onPress={goBack}
            style={styles.secondary}
          />
        )}
        {!isOwn && (
          <PillButton
            look="primary"
            label={isOffering ? 'MAKE OFFER' : 'Buy Now'}
            translationKey={isOffering ? 'button_makeOffer' : 'button_buyNow'}
            loading={isSent}
            onPress={confirm}
            style={styles.main}
            textStyle={styles.capitals}
          >
            {!isOffering && !isSent && <PriceView price={price} priceStyle={styles.price} />}
          </PillButton>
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

const SendingWords = ({ isOffering }: { isOffering: boolean }) =>
  isOffering ? (
    <TranslatedText translationKey="label_offerOnItsWay" multiline style={words.message}>
      We are just sending your offer, this will only take a few moments.
    </TranslatedText>
  ) : (
    <TranslatedText translationKey="label_wouldYouLikeToBuyMarketConfirming" multiline style={words.message}>
      We are just confirming your market purchase, this will only take a few moments.
    </TranslatedText>
  );

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.l, paddingHorizontal: space.page },
  actions: { flexDirection: 'row', gap: 10, marginTop: space.l, marginHorizontal: space.page },
  secondary: { flex: 2, paddingHorizontal: space.s },
  main: { flex: 3, paddingHorizontal: space.s },
  capitals: { textTransform: 'uppercase' },
  price: texts.figure,
});
