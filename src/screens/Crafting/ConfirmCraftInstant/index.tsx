import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion, type Question } from '../CraftQuestion';
import { useLowBalances } from '../PriceToPay';
import { type Prices, pricesOf } from '../prices';
import { track } from '../track';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';
import { craftPlanInstant } from './craftPlanInstant';

const CRAFT_NOW = { label: 'CRAFT NOW', translationKey: 'craftNow' };
const START_CRAFT = { label: 'START CRAFT', translationKey: 'startCraft' };

export default function ConfirmCraftInstant({
  componentId,
  plan: initialPlan,
  entityIdsByRequirement,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmCraftInstant'>) {
  const dispatch = useAppDispatch();
  const plan = useCurrentPlan(initialPlan);
  const isCrafting = useIsCrafting();
  const silver: Prices = [['silvercoins', plan.silvercoinCost]];
  const isBalanceTooLow = useLowBalances(silver).length > 0;
  // If the plan doesn't include the price, assume at least one crafting coin.
  const opensLater = useLowBalances([['craftingcoins', plan.craftingcoinInstantCost ?? 1]]).length > 0;
  const question: Question = {
    prices: opensLater ? silver : pricesOf(plan),
    chosen: useChosenItems(plan),
    opensLater,
  };
  // While the craft is sent, keep showing what the user has confirmed: the selection and the balances are changing.
  const [confirmed, setConfirmed] = useState(question);
  const shown = isCrafting ? confirmed : question;
  const close = () => dismissOverlay(componentId);

  const craft = () => {
    setConfirmed(question);
    dispatch(
      craftPlanInstant({
        plan,
        boosts: opensLater ? 0 : (plan.craftingcoinInstantCost ?? 0),
        entityIdsByRequirement,
        close,
        planScreenId: rootComponentId,
      }),
    );
    dispatch(track('crafting_cardSelectionConfirmed', { amount: plan.silvercoinCost }));
  };

  return (
    <BottomActionSheet
      title="Confirm Craft"
      titleTranslationKey="confirmCraft"
      text={false}
      message={<CraftQuestion plan={plan} {...shown} />}
      actions={[
        {
          ...(shown.opensLater ? START_CRAFT : CRAFT_NOW),
          primary: true,
          loading: isCrafting,
          disabled: isBalanceTooLow,
          handlePress: craft,
        },
      ]}
      onCancel={close}
      isSending={isCrafting}
    />
  );
}
