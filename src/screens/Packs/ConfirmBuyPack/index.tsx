/*
 * Asks the user to confirm a purchase, with the current price loaded first. Confirming dispatches
 * `buyPack`, which reports through the slice; an effect watches that state and closes the dialog,
 * then opens the bought pack if wanted. If the pack isn't to be opened, the dialog closes right
 * after the order. If the price can't be loaded, the button retries that and doesn't buy.
 */
import { useEffect, useRef } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { usePackTemplate } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { onForeground } from '@/platform/foreground';
import { viewOpenAnotherPack } from '@/routes/packs';
import { priceOf } from '../price';
import { buyPack } from './buyPack';
import { PurchaseTotal } from './PurchaseTotal';

const MESSAGES = {
  buy: {
    message: 'Are you sure you want to purchase this pack?',
    messageTranslationKey: 'label_areYouSurePurchasePack',
  },
  buyAndOpen: {
    message: 'Are you sure you want to purchase and open this pack?',
    messageTranslationKey: 'label_areYouSurePurchaseOpenPack',
  },
  unknownPrice: { message: 'We couldn’t load this.', messageTranslationKey: 'label_couldNotLoad' },
};

/** Loads the current price first, because a sale may have ended. */
export default function ConfirmBuyPack({
  componentId,
  packTemplate,
  amount,
  rootComponentId,
  openAfterBuying,
}: ShownScreenProps<'nuvra.packs.screens.ConfirmBuyPack'>) {
  const dispatch = useAppDispatch();
  const { loading, success, boughtPackId, boughtPackTemplateId } = useAppSelector(
    ({ screens }) => screens.packs.ConfirmBuyPack,
  );
  // `success` may belong to an earlier purchase of another pack, whose outcome was unknown until now.
  const isBought = success && boughtPackTemplateId === packTemplate.id;
  const offer = usePackTemplate(packTemplate.id);
  // The template passed in stands in until the query has data, so there is something to show
  // meanwhile.
  const current = offer.data ?? packTemplate;
  // A cached price from before the dialog opened isn't enough: `isFetchedAfterMount` stays false
  // until a fetch has ended since then.
  const isLoadingPrice = offer.isFetching || !offer.isFetchedAfterMount;
  // Without this, the success of an earlier purchase would close the dialog.
  const hasOrdered = useRef(false);
  const close = () => dismissOverlay(componentId);

  // The price may have changed while the app was in the background.
  const { refetch } = offer;
  // Depends on `refetch` alone, because `offer` as a whole changes with the query's state and
  // would cause needless resubscribing.
  useEffect(() => onForeground(() => void refetch()), [refetch]);

  useEffect(() => {
    // Both conditions are needed: the success must be for this template, and the user must have
    // confirmed in this dialog.
    if (!isBought || !hasOrdered.current) return;
    dismissOverlay(componentId);
    if (openAfterBuying && boughtPackId && rootComponentId) {
      viewOpenAnotherPack(rootComponentId, { id: boughtPackId, packTemplate });
    }
  }, [isBought, boughtPackId, openAfterBuying, rootComponentId, packTemplate, componentId]);

  const confirm = () => {
    // Set before the dispatch, so that the effect already counts any success as the result of this
    // order.
    hasOrdered.current = true;
    // Orders at the price now on display, not the one from opening. `buyPack` refuses if the pack
    // costs more than this template says.
    dispatch(buyPack({ packTemplate: current, amount }));
    // The purchase continues without the dialog, and a toast reports the result. With
    // `openAfterBuying` the dialog stays, because the effect has to open the pack.
    if (!openAfterBuying) close();
  };

  // False while a new attempt is running, so that TRY AGAIN gives way to a CONFIRM button that is
  // loading.
  const hasPriceFailed = offer.isError && !isLoadingPrice;
  return (
    <BottomActionSheet
      title="Confirm Purchase"
      titleTranslationKey="label_confirmPurchase"
      {...MESSAGES[hasPriceFailed ? 'unknownPrice' : openAfterBuying ? 'buyAndOpen' : 'buy']}
      actions={[
        hasPriceFailed
          ? {
              label: 'TRY AGAIN',
              translationKey: 'button_tryAgain',
              primary: true,
              handlePress: () => void offer.refetch(),
            }
          : { label: 'CONFIRM', primary: true, loading: loading > 0 || isLoadingPrice, handlePress: confirm },
      ]}
      onCancel={close}
      isSending={loading > 0}
    >
      <PurchaseTotal packTemplate={current} amount={amount} seenPrice={priceOf(packTemplate)} />
    </BottomActionSheet>
  );
}
