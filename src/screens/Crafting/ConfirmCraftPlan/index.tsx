import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissModal, dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion } from '../CraftQuestion';
import { craftOnce, leaveToItsTime } from '../orders';
import { useTooLow } from '../PriceToPay';
import type { Prices } from '../prices';
import { track } from '../track';
import { useIsCrafting } from '../useIsCrafting';

/** Asks before the chosen items are given for a craft that takes its time. */
export default function ConfirmCraftPlan({
  componentId,
  plan,
  entityIdsByRequirement,
  rootComponentId,
}: ShownScreenProps<'nuvra.screens.crafting.ConfirmCraftPlan'>) {
  const dispatch = useAppDispatch();
  const isCrafting = useIsCrafting();
  const chosen = useChosenItems(plan);
  const prices: Prices = [['silvercoins', plan.silvercoinCost]];
  const isTooLow = useTooLow(prices).length > 0;
  const close = () => dismissOverlay(componentId);

  const begin = () => {
    const leave = () => {
      close();
      void dismissModal(rootComponentId);
    };
    const onMade = () => leaveToItsTime(plan, leave);
    dispatch(craftOnce({ plan, entityIdsByRequirement, onMade, onGone: close }));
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
          isMade={false}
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
          disabled: isTooLow,
          handlePress: begin,
        },
      ]}
      onCancel={close}
    />
  );
}
