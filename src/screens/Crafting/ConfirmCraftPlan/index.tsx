import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { addNotification } from '@/core/notices/slice';
import { useAppDispatch } from '@/core/store';
import { dismissModal, dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { useChosenItems } from '../ChosenItems';
import { CraftQuestion } from '../CraftQuestion';
import { setBegun } from '../Home/slice';
import { craftOnce } from '../orders';
import { type Prices, useTooLow } from '../PriceToPay';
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
    const onMade = (): Thunk => (then) => {
      // It is left to its time, so the next order is a new craft.
      then(setBegun());
      then(
        addNotification({
          type: 'success',
          title: t('notification_craftStarted', 'Craft started successfully'),
          subtitle: `${t('notification_craftStartedOf', 'You have successfully started crafting')} ${plan.name}!`,
        }),
      );
      close();
      void dismissModal(rootComponentId);
    };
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
