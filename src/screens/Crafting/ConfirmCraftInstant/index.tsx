import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useCraftingUserSlots } from '@/data/queryHooks';
import { dismissOverlay, whenUncovered } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmBoostSlot } from '@/routes/crafting';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion, type Question } from '../CraftQuestion';
import { setBegun } from '../Home/slice';
import { findMade } from '../orders';
import { useTooLow } from '../PriceToPay';
import { type Prices, pricesOf } from '../prices';
import { revealCraft } from '../revealCraft';
import { track } from '../track';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';
import { craftPlanInstant } from './craftPlanInstant';

/**
 * Asks before the chosen items are given for a craft. That is then opened at once, or, where only the craft tells what
 * that costs, after another question.
 */
export default function ConfirmCraftInstant({
  componentId,
  plan: opened,
  entityIdsByRequirement,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmCraftInstant'>) {
  const dispatch = useAppDispatch();
  const plan = useCurrentPlan(opened);
  const isCrafting = useIsCrafting();
  const begun = useAppSelector(({ screens }) => screens.crafting.Home.begun);
  const { data: slots } = useCraftingUserSlots(useCategoryId());
  const made = findMade(begun, plan, slots);
  const prices: Prices = made ? [['craftingcoins', made.price]] : pricesOf(plan);
  const isTooLow = useTooLow(prices).length > 0;
  const question: Question = { prices, chosen: useChosenItems(plan), isMade: made !== undefined };
  // While its answer is on its way, the question stands as it was when it was answered.
  const [answered, setAnswered] = useState(question);
  const close = () => dismissOverlay(componentId);

  const craft = () => {
    setAnswered(question);
    // Nobody was asked for more than to open this slot: should it be gone, no other is crafted in its place.
    if (begun && made) dispatch(setBegun({ ...begun, slotId: made.slot.id }));
    dispatch(
      craftPlanInstant({
        plan,
        entityIdsByRequirement,
        openingPrice: made ? made.price : plan.craftingcoinInstantCost,
        onOpened: (slot) => revealCraft(componentId, slot),
        onStarted: (slot) => {
          close();
          whenUncovered(() => confirmBoostSlot(slot));
        },
        onGone: close,
      }),
    );
    dispatch(track('crafting_cardSelectionConfirmed', { amount: plan.silvercoinCost }));
  };

  return (
    <BottomActionSheet
      title="Confirm Craft"
      titleTranslationKey="confirmCraft"
      text={false}
      message={<CraftQuestion plan={plan} {...(isCrafting ? answered : question)} />}
      actions={[
        {
          label: 'CRAFT NOW',
          translationKey: 'craftNow',
          primary: true,
          loading: isCrafting,
          disabled: isTooLow,
          handlePress: craft,
        },
      ]}
      onCancel={close}
    />
  );
}
