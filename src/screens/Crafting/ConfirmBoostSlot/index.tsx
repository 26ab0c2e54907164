import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useTimer } from '@/components/ui/useTimer';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useCraftingUserSlots } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { craftKeyOf } from '../loadSlots';
import { PriceToPay, useLowBalances } from '../PriceToPay';
import type { Prices } from '../prices';
import { getCurrentSlotSkipCost } from '../skipCost';
import { useIsCrafting } from '../useIsCrafting';
import { boostSlot } from './boostSlot';

export default function ConfirmBoostSlot({
  componentId,
  slot: initialSlot,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmBoostSlot'>) {
  const dispatch = useAppDispatch();
  const isCrafting = useIsCrafting();
  const { data: slots } = useCraftingUserSlots(useCategoryId());
  // Use the latest plan: its price may have changed. Keep the end time, which may be adjusted to the phone's clock.
  const { plan } = slots?.find((one) => craftKeyOf(one) === craftKeyOf(initialSlot)) ?? initialSlot;
  const slot = { ...initialSlot, plan };
  const price = getCurrentSlotSkipCost(slot, useTimer().getTime());
  const prices: Prices = [['craftingcoins', price]];
  const isBalanceTooLow = useLowBalances(prices).length > 0;
  const close = () => dismissOverlay(componentId);
  const open = () => dispatch(boostSlot({ slot, close }));

  // The craft may become ready while the dialog is open.
  if (price === 0) {
    return (
      <BottomActionSheet
        title="Ready to Open"
        titleTranslationKey="label_craftReady"
        message={plan.name || t('label_craftingSlot', 'Crafting Slot')}
        actions={[{ label: 'OPEN', primary: true, loading: isCrafting, handlePress: open }]}
        onCancel={close}
        isSending={isCrafting}
      />
    );
  }
  return (
    <BottomActionSheet
      title="Confirm Skip"
      titleTranslationKey="confirmSkip"
      message="Are you sure you want to reveal this crafting slot instantly for"
      messageTranslationKey="label_youSureRevealCraftingSlotForAmount"
      actions={[
        { label: 'SKIP', primary: true, loading: isCrafting, disabled: isBalanceTooLow, handlePress: open },
      ]}
      onCancel={close}
      isSending={isCrafting}
    >
      <PriceToPay prices={prices} />
    </BottomActionSheet>
  );
}
