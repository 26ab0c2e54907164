/*
 * Loads a trade by its id and shows it as a transfer request or as an offer, depending on its
 * `transfer` flag. The loading, error and not-found cases are left to `LoadedContent`.
 */
import { useEffect } from 'react';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppSelector } from '@/core/store';
import { useTrade } from '@/data/queryHooks';
import { mergeOptions } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { transferRequestTitle } from '@/routes/trade';
import { TransferRequest } from '../ViewTransferRequest/TransferRequest';
import { Offer } from './Offer';

/** Links may also open transfer requests here, because the service treats them as trades. */
export default function ViewTrade({
  componentId,
  tradeId,
}: ShownScreenProps<'nuvra.trade.screens.ViewTrade'>) {
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  const { data, error, isLoading, refetch } = useTrade(tradeId);
  // Without data this gives 'in', which has no effect yet, since the title and the content both
  // wait for the trade.
  const direction = data?.offeredBy === userId ? 'out' : 'in';

  const isRequest = data?.transfer === true;
  // Whether this is a request is known only after loading, so the title can't be set on opening
  // and is changed here afterwards. Offers keep the title they were opened with.
  useEffect(() => {
    if (isRequest) mergeOptions(componentId, { topBar: { title: transferRequestTitle(direction) } });
  }, [componentId, isRequest, direction]);

  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message="We couldn’t find this trade." />}
    >
      {(trade) =>
        trade.transfer ? (
          <TransferRequest componentId={componentId} request={trade} direction={direction} />
        ) : (
          <Offer componentId={componentId} trade={trade} userId={userId} />
        )
      }
    </LoadedContent>
  );
}
