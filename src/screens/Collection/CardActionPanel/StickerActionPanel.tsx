import { BottomSheet } from '@/components/ui/BottomSheet';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useSticker } from '@/data/queryHooks';
import { dismissOverlay } from '@/navigation/navigator';
import { delistMarketItem } from '@/screens/Market/shared';
import { t } from '@/translations/t';
import { ActionList } from './ActionList';
import { marketActions } from './marketActions';

interface Props {
  componentId: string;
  stickerId: number;
  stickerTemplateId: number;
}

/** All that can be done with one of the user's stickers. */
export function StickerActionPanel({ componentId, ...place }: Props) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const { data, error, isLoading, refetch } = useSticker({ userId, ...place });
  const close = () => dismissOverlay(componentId);
  return (
    <BottomSheet title={data?.stickerTemplate.title} onClose={close}>
      <LoadedContent
        data={data}
        error={error}
        isLoading={isLoading}
        onRetry={refetch}
        empty={<EmptyMessage message={t('label_stickerGone', 'You no longer have this sticker.')} />}
      >
        {(sticker) => (
          <ActionList
            actions={marketActions({
              item: sticker,
              sold: { sticker },
              close,
              delist: (marketId) => dispatch(delistMarketItem(marketId)),
            })}
          />
        )}
      </LoadedContent>
    </BottomSheet>
  );
}
