import { useEffect, useRef, useState } from 'react';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useMarketListing, useRefusal } from '@/data/queryHooks';
import type { ListedPrice } from '@/data/records';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import type { MarketItem } from '@/routes/market';
import { PriceForm } from '../PriceForm';
import { usePrices } from '../PriceForm/usePrices';
import { delistMarketItem } from '../Sell/delistMarketItem';
import { updateMarketItemPrice } from '../Sell/updateMarketItemPrice';
import { editItemSlice } from './slice';

export default function EditItemModal({
  componentId,
  card,
  sticker,
}: ShownScreenProps<'nuvra.screens.market.editItemModal'>) {
  const marketId = (card ?? sticker)?.marketId ?? 0;
  const isRemoving = useAppSelector(({ screens }) => screens.market.Sell.busy.includes(marketId));
  // Don't refetch the listing while this form removes it. But if the listing was already being changed when the form
  // opened, the form still has to load it.
  const [wasBusy] = useState(isRemoving);
  const { data, error, isFetching, isFetchedAfterMount, refetch } = useMarketListing(
    marketId,
    isRemoving && !wasBusy,
  );
  const refusal = useRefusal(error);
  // The cached listing may be outdated, so wait until it has been refetched. Then keep it: a new session token makes the
  // query start over, and without a listing, the form would close and lose what the user has typed.
  const [loaded, setLoaded] = useState<ListedPrice>();
  if (isFetchedAfterMount && !error && data && data !== loaded) setLoaded(data);
  return (
    <LoadedContent data={loaded} error={error} refusal={refusal} isLoading={isFetching} onRetry={refetch}>
      {(listing) => (
        <EditForm
          marketId={marketId}
          listing={listing}
          item={{ card, sticker }}
          isRemoving={isRemoving}
          onClose={() => void dismissModal(componentId)}
        />
      )}
    </LoadedContent>
  );
}

interface Props {
  marketId: number;
  listing: ListedPrice;
  item: MarketItem;
  isRemoving: boolean;
  onClose: () => void;
}

function EditForm({ marketId, listing, item, isRemoving, onClose }: Props) {
  const dispatch = useAppDispatch();
  const isUpdating = useAppSelector(({ screens }) => screens.market.EditItemModal.busy.includes(marketId));
  const prices = usePrices(listing);
  const changes = { price: prices.sentPrice, minOffer: prices.sentMinOffer };
  const latest = useRef(changes);
  useEffect(() => {
    latest.current = changes;
  });
  const update = () => {
    // If the user has changed the form while the update was being sent, keep it open.
    const onUpdated = () => JSON.stringify(latest.current) === JSON.stringify(changes) && onClose();
    dispatch(updateMarketItemPrice(marketId, changes, { slice: editItemSlice, onUpdated }));
  };
  return (
    <PriceForm item={item} prices={prices}>
      <PillButton
        size="large"
        label="REMOVE LISTING"
        translationKey="button_removeListing"
        loading={isRemoving}
        disabled={isUpdating}
        onPress={() => dispatch(delistMarketItem(marketId, item, onClose))}
      />
      <PillButton
        look="success"
        size="large"
        label="UPDATE LISTING"
        translationKey="button_updateListing"
        loading={isUpdating}
        disabled={!prices.isValid || isRemoving}
        onPress={update}
      />
    </PriceForm>
  );
}
