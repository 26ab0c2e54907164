import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';

const TEXTS = {
  offer: {
    title: 'Accept Trade',
    titleTranslationKey: 'acceptTrade',
    message: 'Are you sure you want to accept this trade ?',
    messageTranslationKey: 'label_sureYouWantAcceptTrade',
  },
  request: {
    title: 'Accept Transfer Request',
    titleTranslationKey: 'acceptTransferRequest',
    message: 'Are you sure you want to accept this transfer request ?',
    messageTranslationKey: 'label_sureYouWantAcceptTransferRequest',
  },
};

/** Asks before items change hands. */
export default function ConfirmAcceptTrade({
  componentId,
  acceptTrade,
  isTransferRequest = false,
}: ShownScreenProps<'nuvra.screens.market.ConfirmAcceptTrade'>) {
  const close = () => dismissOverlay(componentId);
  const accept = () => {
    acceptTrade();
    close();
  };
  return (
    <BottomActionSheet
      {...(isTransferRequest ? TEXTS.request : TEXTS.offer)}
      actions={[
        { label: 'CANCEL', handlePress: close },
        {
          label: isTransferRequest ? 'ACCEPT REQUEST' : 'ACCEPT TRADE',
          translationKey: isTransferRequest ? 'acceptRequest' : 'acceptTrade',
          primary: true,
          handlePress: accept,
        },
      ]}
      onBack={close}
    />
  );
}
