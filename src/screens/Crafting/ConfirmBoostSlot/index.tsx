import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useTimer } from '@/components/ui/useTimer';
import { useAppDispatch, useCategoryId } from '@/core/store';
import { useCraftingUserSlots } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { PriceToPay, useTooLow } from '../PriceToPay';
import type { Prices } from '../prices';
import { craftKeyOf } from '../readSlots';
import { getCurrentSlotSkipCost } from '../skipCost';
import { useIsCrafting } from '../useIsCrafting';
import { boostSlot } from './boostSlot';

/** Asks before a craft is opened, for what the time left costs. */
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
  const prices: Prices = [['craftingcoins', getCurrentSlotSkipCost(slot, useTimer().getTime())]];
  const isTooLow = useTooLow(prices).length > 0;
  const close = () => dismissOverlay(componentId);

  return (
    <BottomActionSheet
      title="Confirm Skip"
      titleTranslationKey="confirmSkip"
      message="Are you sure you want to reveal this crafting slot instantly for"
      messageTranslationKey="label_youSureRevealCraftingSlotForAmount"
      actions={[
        {
          label: 'SKIP',
          primary: true,
          loading: isCrafting,
          disabled: isTooLow,
          handlePress: () => dispatch(boostSlot({ slot, close })),
        },
      ]}
      onCancel={close}
      isSending={isCrafting}
    >
      <PriceToPay prices={prices} />
    </BottomActionSheet>
  );
}
