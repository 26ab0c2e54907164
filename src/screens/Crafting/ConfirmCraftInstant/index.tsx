import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion, type Question } from '../CraftQuestion';
import { useTooLow } from '../PriceToPay';
import { pricesOf } from '../prices';
import { track } from '../track';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';
import { craftPlanInstant } from './craftPlanInstant';

/**
 * Asks before the chosen items are given for a craft. That is then opened at once, or, where only the craft tells what
 * that costs or the boosts don't suffice, after another question.
 */
export default function ConfirmCraftInstant({
  componentId,
  plan: opened,
  entityIdsByRequirement,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmCraftInstant'>) {
  const dispatch = useAppDispatch();
  const plan = useCurrentPlan(opened);
  const isCrafting = useIsCrafting();
  const prices = pricesOf(plan);
  // Without boosts enough it can be crafted all the same.
  const isTooLow = useTooLow(prices).some(([coin]) => coin === 'silvercoins');
  const question: Question = { prices, chosen: useChosenItems(plan) };
  // While its answer is on its way, the question stands as it was when it was answered.
  const [answered, setAnswered] = useState(question);
  const close = () => dismissOverlay(componentId);

  const craft = () => {
    setAnswered(question);
    dispatch(craftPlanInstant({ plan, entityIdsByRequirement, close, planScreenId: rootComponentId }));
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
      isSending={isCrafting}
    />
  );
}
