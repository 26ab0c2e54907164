import { useState } from 'react';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion, type Question } from '../CraftQuestion';
import { useTooLow } from '../PriceToPay';
import { type Prices, pricesOf } from '../prices';
import { track } from '../track';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';
import { craftPlanInstant } from './craftPlanInstant';

const CRAFT_NOW = { label: 'CRAFT NOW', translationKey: 'craftNow' };
const START_CRAFT = { label: 'START CRAFT', translationKey: 'startCraft' };

/**
 * Asks before the chosen items are given for a craft. If the user has enough boosts, the craft is then opened at once,
 * or after another question if its price wasn't known before. Otherwise it has to become ready first.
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
  const silver: Prices = [['silvercoins', plan.silvercoinCost]];
  const isTooLow = useTooLow(silver).length > 0;
  // Where the price isn't known, opening the craft takes at least one boost.
  const opensLater = useTooLow([['craftingcoins', plan.craftingcoinInstantCost ?? 1]]).length > 0;
  const question: Question = {
    prices: opensLater ? silver : pricesOf(plan),
    chosen: useChosenItems(plan),
    opensLater,
  };
  // While its answer is on its way, the question stands as it was when it was answered.
  const [answered, setAnswered] = useState(question);
  const shown = isCrafting ? answered : question;
  const close = () => dismissOverlay(componentId);

  const craft = () => {
    setAnswered(question);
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
          disabled: isTooLow,
          handlePress: craft,
        },
      ]}
      onCancel={close}
      isSending={isCrafting}
    />
  );
}
