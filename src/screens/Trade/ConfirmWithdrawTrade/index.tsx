import type { ShownScreenProps } from '@/navigation/types';
import { TradeQuestion } from '../TradeQuestion';

const OFFER = {
  title: 'Withdraw Trade',
  titleTranslationKey: 'withdrawTrade',
  message: 'Are you sure you want to withdraw this trade?',
  messageTranslationKey: 'label_areYouSureWithdrawTrade',
  button: { label: 'WITHDRAW TRADE', translationKey: 'button_withdrawTrade' },
};
const REQUEST = {
  title: 'Withdraw Transfer Request',
  titleTranslationKey: 'withdrawTransferRequest',
  message: 'Are you sure you want to withdraw this transfer request?',
  messageTranslationKey: 'label_areYouSureWithdrawRequest',
  button: { label: 'WITHDRAW REQUEST', translationKey: 'button_withdrawRequest' },
};

/** Asks before the user's own offer or request is taken back. */
export default function ConfirmWithdrawTrade({
  componentId,
  withdrawTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmWithdrawTrade'>) {
  const texts = isTransferRequest ? REQUEST : OFFER;
  return <TradeQuestion componentId={componentId} {...texts} onConfirm={withdrawTrade} />;
}
