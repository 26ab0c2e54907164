import type { StyleProp, ViewStyle } from 'react-native';
import { RenderedItemFace, type RenderedItemFaceProps } from './RenderedItemFace';
import type { PickableStickerTemplate } from './StickerFace';

interface Props
  extends Pick<
    RenderedItemFaceProps,
    | 'fullSticker'
    | 'width'
    | 'ghost'
    | 'solidGhost'
    | 'listing'
    | 'label'
    | 'labelColor'
    | 'count'
    | 'handlePress'
  > {
  stickerTemplate: PickableStickerTemplate;
  /** Lists that show cards and stickers alike hand these on too. They change nothing: a sticker has no room for them. */
  badges?: readonly number[];
  selected?: boolean;
  need?: boolean;
  ownedIds?: readonly number[];
  style?: StyleProp<ViewStyle>;
}

/** A sticker's tile. */
export function StickerView({
  badges: _badges,
  selected: _selected,
  need: _need,
  ownedIds: _ownedIds,
  style: _style,
  count = 0,
  ...sticker
}: Props) {
  return <RenderedItemFace {...sticker} count={count} />;
}
