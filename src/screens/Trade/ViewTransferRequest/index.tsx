import { LoadedContent } from '@/components/ui/LoadedContent';
import { useTrade } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { TransferRequest } from './TransferRequest';

/** A request to hand over a physical card's digital twin. */
export default function ViewTransferRequest({
  componentId,
  tradeId,
  direction,
}: ShownScreenProps<'nuvra.trade.screens.ViewTransferRequest'>) {
  const { data, error, isLoading, refetch } = useTrade(tradeId);
  return (
    <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
      {(request) => <TransferRequest {...{ componentId, request, direction }} />}
    </LoadedContent>
  );
}
