import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { PriceToPay, useLowBalances } from '../PriceToPay';
import type { Prices } from '../prices';
import { useIsCrafting } from '../useIsCrafting';
import { buySlot } from './buySlot';

export default function ConfirmBuySlot({
  componentId,
  slotType,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmBuySlot'>) {
  const dispatch = useAppDispatch();
  const isBuying = useIsCrafting();
  const prices: Prices = [['deruduvi', slotType.nuvcoinCost]];
  const isBalanceTooLow = useLowBalances(prices).length > 0;
  const close = () => dismissOverlay(componentId);
  return (
    <BottomActionSheet
      title="Confirm Slot Purchase"
      titleTranslationKey="label_confirmSlotPurchase"
      message="Are you sure you want to buy an additional crafting slot for"
      messageTranslationKey="label_youSureBuyCraftingSlotForAmount"
      actions={[
        {
          label: 'PURCHASE',
          primary: true,
          loading: isBuying,
          disabled: isBalanceTooLow,
          handlePress: () => dispatch(buySlot({ slotType, onSuccess: close })),
        },
      ]}
      onCancel={close}
      isSending={isBuying}
    >
      <PriceToPay prices={prices} />
    </BottomActionSheet>
  );
}
