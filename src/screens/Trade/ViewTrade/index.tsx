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

/** A trade. A link may also lead to a request for a card, which is a trade to the service alone. */
export default function ViewTrade({
  componentId,
  tradeId,
}: ShownScreenProps<'nuvra.trade.screens.ViewTrade'>) {
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  const { data, error, isLoading, refetch } = useTrade(tradeId);
  const direction = data?.offeredBy === userId ? 'out' : 'in';

  const isRequest = data?.transfer === true;
  useEffect(() => {
    if (isRequest) mergeOptions(componentId, { topBar: { title: transferRequestTitle(direction) } });
  }, [componentId, isRequest, direction]);

  return (
    <LoadedContent
      data={data}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message="This trade could not be found." />}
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
