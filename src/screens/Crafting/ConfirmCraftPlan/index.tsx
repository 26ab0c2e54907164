import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import type { Found } from '@/core/orders/order';
import { useAppDispatch } from '@/core/store';
import { dismissModal, dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion } from '../CraftQuestion';
import { craft, craftToast } from '../craft';
import { useLowBalances } from '../PriceToPay';
import type { Prices } from '../prices';
import { track } from '../track';
import { useCurrentPlan } from '../useCurrentPlan';
import { useIsCrafting } from '../useIsCrafting';

export default function ConfirmCraftPlan({
  componentId,
  plan: initialPlan,
  entityIdsByRequirement,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmCraftPlan'>) {
  const dispatch = useAppDispatch();
  const plan = useCurrentPlan(initialPlan);
  const isCrafting = useIsCrafting();
  const chosen = useChosenItems(plan);
  const prices: Prices = [['silvercoins', plan.silvercoinCost]];
  const isBalanceTooLow = useLowBalances(prices).length > 0;
  const close = () => dismissOverlay(componentId);

  const begin = () => {
    const onCrafted =
      (_: unknown, found?: Found): Thunk =>
      (dispatch) => {
        dispatch(craftToast(plan, found));
        if (close()) void dismissModal(rootComponentId);
      };
    dispatch(craft({ plan, entityIdsByRequirement, onCrafted, onItemsGone: close }));
    dispatch(track('crafting_cardSelectionConfirmed', { amount: plan.silvercoinCost }));
  };

  return (
    <BottomActionSheet
      title="Confirm Craft"
      titleTranslationKey="confirmCraft"
      text={false}
      message={
        <CraftQuestion
          plan={plan}
          prices={prices}
          chosen={chosen}
          ending={t(
            'label_andSelectedItemsAreYouSure',
            'and the items you have selected. Are you sure you want to proceed?',
          )}
        />
      }
      actions={[
        {
          label: 'START CRAFT',
          translationKey: 'startCraft',
          primary: true,
          loading: isCrafting,
          disabled: isBalanceTooLow,
          handlePress: begin,
        },
      ]}
      onCancel={close}
      isSending={isCrafting}
    />
  );
}
