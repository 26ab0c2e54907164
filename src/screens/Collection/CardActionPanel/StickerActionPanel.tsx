import { BottomSheet } from '@/components/ui/BottomSheet';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import { delistMarketItem } from '@/screens/Market/shared';
import { useOwnSticker } from '../useOwnSticker';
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
  const sticker = useOwnSticker(place);
  const close = () => dismissOverlay(componentId);
  return (
    <BottomSheet title={sticker.data?.stickerTemplate.title} onClose={close}>
      <LoadedContent {...sticker}>
        {(known) => (
          <ActionList
            actions={marketActions({
              item: known,
              sold: { sticker: known },
              close,
              delist: (marketId) => dispatch(delistMarketItem(marketId, { sticker: known })),
            })}
          />
        )}
      </LoadedContent>
    </BottomSheet>
  );
}
