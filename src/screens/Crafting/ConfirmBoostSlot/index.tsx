import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useTimer } from '@/components/ui/useTimer';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useCraftingUserSlots } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { PriceToPay, useTooLow } from '../PriceToPay';
import type { Prices } from '../prices';
import { craftKeyOf } from '../readSlots';
import { getCurrentSlotSkipCost } from '../skipCost';
import { useIsCrafting } from '../useIsCrafting';
import { boostSlot } from './boostSlot';

/** Asks before a craft that still runs is opened, for what the time left costs. */
export default function ConfirmBoostSlot({
  componentId,
  slot: asked,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmBoostSlot'>) {
  const dispatch = useAppDispatch();
  const isCrafting = useIsCrafting();
  const { data: slots } = useCraftingUserSlots(useCategoryId());
  // What it costs may have changed. Its end stays: it may be by this phone's clock.
  const { plan } = slots?.find((one) => craftKeyOf(one) === craftKeyOf(asked)) ?? asked;
  const slot = { ...asked, plan };
  const price = getCurrentSlotSkipCost(slot, useTimer().getTime());
  const prices: Prices = [['craftingcoins', price]];
  const isTooLow = useTooLow(prices).length > 0;
  const close = () => dismissOverlay(componentId);
  const open = () => dispatch(boostSlot({ slot, close }));

  // The craft has become ready while the question was open.
  if (price === 0) {
    return (
      <BottomActionSheet
        title="Ready to open"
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
      actions={[{ label: 'SKIP', primary: true, loading: isCrafting, disabled: isTooLow, handlePress: open }]}
      onCancel={close}
      isSending={isCrafting}
    >
      <PriceToPay prices={prices} />
    </BottomActionSheet>
  );
}
