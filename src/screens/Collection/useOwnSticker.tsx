import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import { t } from '@/translations/t';

/** Returns the props of a `LoadedContent`. */
export function useOwnSticker(ids: { stickerId: number; stickerTemplateId: number }) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data, error, isLoading, isFetching, refetch } = useSticker({ userId, ...ids });
  return {
    data,
    error,
    // The cached list may be older than the sticker. Don't say that the sticker is gone before the list is refetched.
    isLoading: isLoading || (!data && isFetching),
    onRetry: refetch,
    empty: <EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />,
  };
}
