import { useAppDispatch, useAppSelector } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { UpgradePrice, UpgradeSheet } from '@/screens/Collection/shared';
import { upgradeCardLevel } from './upgradeCardLevel';

/** Asks before the next level of a card on a roster is bought. */
export default function ConfirmUpgradeRosterCard({
  componentId,
  card,
  cost,
}: ShownScreenProps<'nuvra.screens.rosters.ConfirmUpgradeRosterCard'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.rosters.ConfirmUpgradeRosterCard.loading > 0);
  const close = () => dismissOverlay(componentId);
  return (
    <UpgradeSheet
      canUpgrade
      isSending={isSending}
      onUpgrade={() => dispatch(upgradeCardLevel({ card, cost, onSuccess: close }))}
      onClose={close}
    >
      <UpgradePrice cost={cost} isLoading={false} card={card} />
    </UpgradeSheet>
  );
}
