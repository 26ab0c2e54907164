import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';

const TEXTS = {
  offer: {
    title: 'Withdraw Trade',
    titleTranslationKey: 'withdrawTrade',
    message: 'Are you sure you want to withdraw this trade?',
    messageTranslationKey: 'label_areYouSureWithdrawTrade',
  },
  request: {
    title: 'Withdraw Transfer Request',
    titleTranslationKey: 'withdrawTransferRequest',
    message: 'Are you sure you want to withdraw this transfer request?',
    messageTranslationKey: 'label_areYouSureWithdrawRequest',
  },
};

/** Asks before the user's own offer or request is taken back. */
export default function ConfirmWithdrawTrade({
  componentId,
  withdrawTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmWithdrawTrade'>) {
  const close = () => dismissOverlay(componentId);
  const withdraw = () => {
    withdrawTrade();
    close();
  };
  return (
    <BottomActionSheet
      {...(isTransferRequest ? TEXTS.request : TEXTS.offer)}
      actions={[
        { label: 'CANCEL', handlePress: close },
        {
          label: isTransferRequest ? 'WITHDRAW REQUEST' : 'WITHDRAW TRADE',
          translationKey: isTransferRequest ? 'button_withdrawRequest' : 'button_withdrawTrade',
          primary: true,
          handlePress: withdraw,
        },
      ]}
      onBack={close}
    />
  );
}
