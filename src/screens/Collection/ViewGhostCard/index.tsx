import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useCardTemplates } from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { AcquirePage } from './AcquirePage';

/** Where a card or sticker that the user doesn't own can be had. */
export default function ViewGhostCard({
  componentId,
  type,
  templateId,
  template,
  onSuccess,
}: ShownScreenProps<'nuvra.collection.screens.ViewGhostCard'>) {
  // Stickers have no such call: there the caller's record is all there is.
  const { data, error, isLoading, refetch } = useCardTemplates(type === 'card' ? [templateId] : []);
  const finish = () => {
    onSuccess?.();
    void dismissModal(componentId);
  };
  return (
    <LoadedContent
      data={data?.[0] ?? template}
      error={error}
      isLoading={isLoading}
      onRetry={refetch}
      empty={<EmptyMessage message="This item could not be found." />}
    >
      {(known) => <AcquirePage template={known} type={type} onPurchase={finish} />}
    </LoadedContent>
  );
}
