/*
 * Shows what the owner of a card can do with it: market actions, and the steps that create its
 * token or move it to and from a wallet. The card is loaded by its id, and its `ethStatus` and
 * `status` decide which rows are active. Tokenizing goes through a modal of its own, while the
 * wallet steps are dispatched from here and leave the panel open. Orders that are running are seen
 * through the blockchain section's shared state.
 */
import tokenIcon from '@assets/images/icons/blockchainCheck_icon.png';
import createIcon from '@assets/images/icons/blockchainPlus_icon.png';
import sellBackIcon from '@assets/images/icons/sellback_icon.png';
import signatureIcon from '@assets/images/icons/signature.png';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useCard } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { openTokenize } from '@/routes/blockchain';
import { disableTrading, enableTrading } from '@/screens/Blockchain/shared';
import { delistMarketItem } from '@/screens/Market/shared';
import { ActionList, type ActionListItem } from './ActionList';
import { marketActions } from './marketActions';

export default function CardActionPanel({
  componentId,
  cardId,
}: ShownScreenProps<'nuvra.collection.screens.CardActionPanel'>) {
  const dispatch = useAppDispatch();
  const { data: card, error, isLoading, refetch } = useCard(cardId);
  // The token steps share one loading figure, so both wallet rows are busy while any of them runs,
  // even one for another card. This keeps the user from ordering a paid step twice.
  const isSending = useAppSelector(({ screens }) => screens.blockchain.TokenizeModal.loading > 0);
  const close = () => dismissOverlay(componentId);

  // At most one of these rows is active for a given card. With `ethStatus` 'created' and `status`
  // 'eth_locked', for example, only 'Retrieve from Wallet' is shown; with 'creating', only
  // 'Tokenizing...'.
  const tokenActions = (shown: Card): ActionListItem[] => {
    const { ethStatus, status } = shown;
    // Only a finished token can be moved; while it is 'creating', the wallet rows stay hidden.
    const isToken = ethStatus === 'created';
    return [
      {
        label: 'Create Ethereum Token',
        icon: createIcon,
        active: ethStatus === 'none',
        // The panel closes first, as the modal takes over from here with the price and the
        // confirmation.
        handlePress: () => {
          close();
          openTokenize(shown);
        },
      },
      { label: 'Tokenizing...', icon: tokenIcon, active: ethStatus === 'creating', disabled: true },
      {
        label: 'Send to Ethereum Wallet',
        icon: tokenIcon,
        active: isToken && status === 'available',
        busy: isSending,
        handlePress: () => dispatch(enableTrading(shown)),
      },
      {
        label: 'Retrieve from Wallet',
        icon: tokenIcon,
        active: isToken && status !== 'available' && status !== 'eth_locking',
        busy: isSending,
        handlePress: () => dispatch(disableTrading(shown)),
      },
      { label: 'Processing...', icon: tokenIcon, active: isToken && status === 'eth_locking' },
    ];
  };

  // The order here is the order on screen: market rows come before token rows, and the tests rely
  // on that.
  const actionsOf = (shown: Card): ActionListItem[] => [
    {
      label: 'Sell Back Item',
      icon: sellBackIcon,
      active: Boolean(shown.cardTemplate?.treatment?.buyPrice),
    },
    {
      label: 'Card Already Signed',
      icon: signatureIcon,
      active: Boolean(shown.signatureImage),
      disabled: true,
    },
    ...marketActions({
      item: shown,
      sold: { card: shown },
      close,
      delist: (marketId) => dispatch(delistMarketItem(marketId, { card: shown })),
    }),
    ...tokenActions(shown),
  ];

  return (
    <BottomSheet title={card?.cardTemplate?.title} onClose={close}>
      <LoadedContent data={card} error={error} isLoading={isLoading} onRetry={refetch}>
        {(shown) => <ActionList actions={actionsOf(shown)} />}
      </LoadedContent>
    </BottomSheet>
  );
}
