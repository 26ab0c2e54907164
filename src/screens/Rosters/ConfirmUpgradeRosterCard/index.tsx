import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCard, useCardTemplates } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { isLeveling, UpgradePrice, UpgradeSheet } from '@/screens/Collection/shared';
import { chooseLevelCost } from '../UpgradeRosterCards/levels';
import { upgradeCardLevel } from './upgradeCardLevel';

/** Asks before the next level of a card on a roster is bought. */
export default function ConfirmUpgradeRosterCard({
  componentId,
  card,
  cost: shownCost,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmUpgradeRosterCard'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.rosters.ConfirmUpgradeRosterCard.loading > 0);
  const funds = useAppSelector(({ auth }) => auth.funds);
  // Another phone may buy the level first: then this one is the next, and has another price.
  const { data: present = card } = useCard(card.id);
  const { data: [template] = [] } = useCardTemplates([card.cardTemplateId]);
  const cost = template ? chooseLevelCost(present, template, funds) : shownCost;
  const canUpgrade = cost !== undefined && !isLeveling(present);

  const close = () => dismissOverlay(componentId);
  const upgrade = () => cost && dispatch(upgradeCardLevel({ card: present, cost, onSuccess: close }));
  return (
    <UpgradeSheet canUpgrade={canUpgrade} isSending={isSending} onUpgrade={upgrade} onClose={close}>
      <UpgradePrice cost={canUpgrade ? cost : undefined} isLoading={false} card={present} />
    </UpgradeSheet>
  );
}
