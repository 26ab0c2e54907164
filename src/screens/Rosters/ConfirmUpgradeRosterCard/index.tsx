/*
 * Offers the next level of a card and buys it with `upgradeCardLevel`. The card and the cost in
 * the props are only starting values: once the queries have data, the cost is chosen again from
 * the current card, its template and the user's funds. A successful purchase closes the overlay.
 */
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCard, useCardTemplates } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { isLeveling, UpgradePrice, UpgradeSheet } from '@/screens/Collection/shared';
import { chooseLevelCost } from '../UpgradeRosterCards/levels';
import { upgradeCardLevel } from './upgradeCardLevel';

export default function ConfirmUpgradeRosterCard({
  componentId,
  card,
  cost: shownCost,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmUpgradeRosterCard'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.rosters.ConfirmUpgradeRosterCard.loading > 0);
  const funds = useAppSelector(({ auth }) => auth.funds);
  // The user may already have bought this level on another phone. If so, offer the one after it, at its own price.
  const { data: current = card } = useCard(card.id);
  const { data: [template] = [] } = useCardTemplates([card.cardTemplateId]);
  // The cost from the props is used only until the template is there. After that, an undefined
  // result isn't replaced by the old cost, but disables the upgrade.
  const cost = template ? chooseLevelCost(current, template, funds) : shownCost;
  const canUpgrade = cost !== undefined && !isLeveling(current);

  const close = () => dismissOverlay(componentId);
  // Passes on the current card and not the one in the props, so that the order fits the cost
  // shown.
  const upgrade = () => cost && dispatch(upgradeCardLevel({ card: current, cost, onSuccess: close }));
  return (
    <UpgradeSheet canUpgrade={canUpgrade} isSending={isSending} onUpgrade={upgrade} onClose={close}>
      <UpgradePrice cost={canUpgrade ? cost : undefined} isLoading={false} card={current} />
    </UpgradeSheet>
  );
}
