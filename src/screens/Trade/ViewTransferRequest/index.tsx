import { LoadedContent } from '@/components/ui/LoadedContent';
import { useTrade } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { TransferRequest } from './TransferRequest';

/** A user's request for the digital twin of their physical card. */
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
