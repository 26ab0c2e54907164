import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import { t } from '@/translations/t';

/** One of the signed-in user's stickers, for a `LoadedContent`. */
export function useOwnSticker(place: { stickerId: number; stickerTemplateId: number }) {
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data, error, isLoading, isFetching, refetch } = useSticker({ userId, ...place });
  return {
    data,
    error,
    // What was read before the sticker came to the user doesn't tell that it has gone.
    isLoading: isLoading || (!data && isFetching),
    onRetry: refetch,
    empty: <EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />,
  };
}
