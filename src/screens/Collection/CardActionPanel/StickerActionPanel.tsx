/*
 * Shows the market actions for one of the user's own stickers in a bottom sheet. `useOwnSticker`
 * loads the sticker, `LoadedContent` holds the list back until it is there, and `marketActions`
 * decides which row applies.
 */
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

export function StickerActionPanel({ componentId, ...ids }: Props) {
  const dispatch = useAppDispatch();
  const sticker = useOwnSticker(ids);
  const close = () => dismissOverlay(componentId);
  // The sheet, and with it the way to close it, is there before the sticker has loaded; until then
  // the title is undefined.
  return (
    <BottomSheet title={sticker.data?.stickerTemplate.title} onClose={close}>
      <LoadedContent {...sticker}>
        {(loaded) => (
          <ActionList
            actions={marketActions({
              item: loaded,
              sold: { sticker: loaded },
              close,
              // The sticker goes along with the market id, in the same form as in `sold`.
              delist: (marketId) => dispatch(delistMarketItem(marketId, { sticker: loaded })),
            })}
          />
        )}
      </LoadedContent>
    </BottomSheet>
  );
}
