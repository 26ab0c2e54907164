/*
 * Asks the user to confirm withdrawing a trade or a transfer request. Only the wording depends on
 * the kind; the layout comes from TradeConfirmation, which receives withdrawTrade as its confirm
 * handler.
 */
import type { ShownScreenProps } from '@/navigation/types';
import { TradeConfirmation } from '../TradeConfirmation';

const OFFER = {
  title: 'Withdraw Trade',
  titleTranslationKey: 'withdrawTrade',
  message: 'Are you sure you want to withdraw this trade?',
  messageTranslationKey: 'label_areYouSureWithdrawTrade',
  confirmButton: { label: 'WITHDRAW TRADE', translationKey: 'button_withdrawTrade' },
};
const REQUEST = {
  title: 'Withdraw Transfer Request',
  titleTranslationKey: 'withdrawTransferRequest',
  message: 'Are you sure you want to withdraw this transfer request?',
  messageTranslationKey: 'label_areYouSureWithdrawRequest',
  confirmButton: { label: 'WITHDRAW REQUEST', translationKey: 'button_withdrawRequest' },
};

export default function ConfirmWithdrawTrade({
  componentId,
  withdrawTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmWithdrawTrade'>) {
  // The chosen object is spread into the props, so a key added to one constant belongs in the
  // other too.
  const texts = isTransferRequest ? REQUEST : OFFER;
  return <TradeConfirmation componentId={componentId} {...texts} onConfirm={withdrawTrade} />;
}
