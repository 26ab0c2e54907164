/*
 * Asks the user to confirm accepting a trade or a transfer request. The two differ only in their
 * texts; TradeConfirmation gets the chosen set and calls acceptTrade on confirmation.
 */
import type { ShownScreenProps } from '@/navigation/types';
import { TradeConfirmation } from '../TradeConfirmation';

const OFFER = {
  title: 'Accept Trade',
  titleTranslationKey: 'acceptTrade',
  message: 'Are you sure you want to accept this trade?',
  messageTranslationKey: 'label_sureYouWantAcceptTrade',
  confirmButton: { label: 'ACCEPT TRADE', translationKey: 'acceptTrade' },
};
const REQUEST = {
  title: 'Accept Transfer Request',
  titleTranslationKey: 'acceptTransferRequest',
  message: 'Are you sure you want to accept this transfer request?',
  messageTranslationKey: 'label_sureYouWantAcceptTransferRequest',
  confirmButton: { label: 'ACCEPT REQUEST', translationKey: 'acceptRequest' },
};

export default function ConfirmAcceptTrade({
  componentId,
  acceptTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmAcceptTrade'>) {
  // Both constants need the same keys, since whichever is chosen is spread into the props. Without
  // the flag, the trade wording is used.
  const texts = isTransferRequest ? REQUEST : OFFER;
  return <TradeConfirmation componentId={componentId} {...texts} onConfirm={acceptTrade} />;
}
