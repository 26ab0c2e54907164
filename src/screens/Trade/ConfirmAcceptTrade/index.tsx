import type { ShownScreenProps } from '@/navigation/types';
import { TradeQuestion } from '../TradeQuestion';

const OFFER = {
  title: 'Accept Trade',
  titleTranslationKey: 'acceptTrade',
  message: 'Are you sure you want to accept this trade ?',
  messageTranslationKey: 'label_sureYouWantAcceptTrade',
  button: { label: 'ACCEPT TRADE', translationKey: 'acceptTrade' },
};
const REQUEST = {
  title: 'Accept Transfer Request',
  titleTranslationKey: 'acceptTransferRequest',
  message: 'Are you sure you want to accept this transfer request ?',
  messageTranslationKey: 'label_sureYouWantAcceptTransferRequest',
  button: { label: 'ACCEPT REQUEST', translationKey: 'acceptRequest' },
};

/** Asks before items change hands. */
export default function ConfirmAcceptTrade({
  componentId,
  acceptTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmAcceptTrade'>) {
  const texts = isTransferRequest ? REQUEST : OFFER;
  return <TradeQuestion componentId={componentId} {...texts} onConfirm={acceptTrade} />;
}
