import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { PriceToPay, useTooLow } from '../PriceToPay';
import type { Prices } from '../prices';
import { revealCraft } from '../revealCraft';
import { getCurrentSlotSkipCost } from '../skipCost';
import { useIsCrafting } from '../useIsCrafting';
import { boostSlot } from './boostSlot';

/** Asks before a craft is opened, for what the time left costs. */
export default function ConfirmBoostSlot({
  componentId,
  slot,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmBoostSlot'>) {
  const dispatch = useAppDispatch();
  const isCrafting = useIsCrafting();
  // It only falls.
  const [prices] = useState((): Prices => [['craftingcoins', getCurrentSlotSkipCost(slot)]]);
  const isTooLow = useTooLow(prices).length > 0;
  const close = () => dismissOverlay(componentId);

  const skip = () =>
    dispatch(boostSlot({ slot, onOpened: () => revealCraft(componentId, slot), onGone: close }));

  return (
    <BottomActionSheet
      title="Confirm Skip"
      titleTranslationKey="confirmSkip"
      message="Are you sure you want to reveal this crafting slot instantly for"
      messageTranslationKey="label_youSureRevealCraftingSlotForAmount"
      actions={[{ label: 'SKIP', primary: true, loading: isCrafting, disabled: isTooLow, handlePress: skip }]}
      onCancel={close}
    >
      <PriceToPay prices={prices} />
    </BottomActionSheet>
  );
}
