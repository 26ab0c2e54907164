import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useCardTemplates } from '@/data/queryHooks';
import { dismissModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { AcquirePage } from './AcquirePage';

/** Shows how to get a card or sticker that the user doesn't own. */
export default function ViewGhostCard({
  componentId,
  type,
  templateId,
  template,
  onSuccess,
}: ShownScreenProps<'nuvra.collection.screens.ViewGhostCard'>) {
  // The service can't return single sticker templates, so for stickers, the caller has to pass `template`.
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
      empty={<EmptyMessage message="We couldn’t find this item." />}
    >
      {(loaded) => <AcquirePage template={loaded} type={type} onPurchase={finish} />}
    </LoadedContent>
  );
}
