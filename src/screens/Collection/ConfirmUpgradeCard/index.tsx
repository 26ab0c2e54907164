import { useEffect } from 'react';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCard, useCardUpgradeLevelCosts } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { chooseUpgradeCost } from './chooseUpgradeCost';
import { UpgradePrice } from './UpgradePrice';
import { UpgradeSheet } from './UpgradeSheet';
import { upgradeCardLevel } from './upgradeCardLevel';

export default function ConfirmUpgradeCard({
  componentId,
  cardId,
}: ShownScreenProps<'nuvra.screens.collection.ConfirmUpgradeCard'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.collection.ConfirmUpgradeCard.loading > 0);
  const funds = useAppSelector(({ auth }) => auth.funds);
  const card = useCard(cardId);
  const costs = useCardUpgradeLevelCosts(cardId);
  const { refetch } = card;
  useEffect(() => {
    // Refetch the card: if it is being upgraded from another phone, its status explains why there is no price.
    void refetch({ cancelRefetch: false });
  }, [refetch]);
  // During a refetch, the cached price may still be that of the previous level.
  const isLoading = costs.isLoading || costs.isFetching || card.isFetching;
  const hasFailed = !isLoading && Boolean(costs.error || !card.data);
  const cost = isLoading || hasFailed ? undefined : chooseUpgradeCost(costs.data ?? {}, funds);

  const close = () => dismissOverlay(componentId);
  const upgrade = () => {
    if (card.data && cost) dispatch(upgradeCardLevel({ card: card.data, cost, close }));
  };
  const retry = () => {
    card.refetch();
    costs.refetch();
  };

  return (
    <UpgradeSheet canUpgrade={Boolean(cost)} isSending={isSending} onUpgrade={upgrade} onClose={close}>
      {hasFailed ? (
        <LoadFailure onRetry={retry} />
      ) : (
        <UpgradePrice cost={cost} isLoading={isLoading} card={card.data} />
      )}
    </UpgradeSheet>
  );
}
