/*
 * Picks the face for one item and passes it the common width, label and marks. The order of the
 * checks matters if several items are given: a card with an SVG image comes first, then a pack,
 * then a sticker, and last any other card, which is shown in layers.
 */
import Card from './Card';
import { LayeredCardFace } from './faces/LayeredCardFace';
import { type ItemFaceProps, isSvgCard } from './itemFaceProps';
import { PackFace } from './PackFace';
import { StickerFace } from './StickerFace';
import { MarkedFace } from './tile/MarkedFace';

interface Props extends ItemFaceProps {
  /** Ids of the user's copies of the sticker. */
  ownedIds?: readonly number[];
}

/** Shows a single item. In lists, use `RenderedItemFace`. */
export function ItemFace({
  card,
  stickerTemplate,
  pack,
  fullSticker,
  handlePress,
  width,
  need = false,
  label,
  solidGhost = false,
  thumbnail = false,
  fullView = !thumbnail,
  ownedIds,
  ...marks
}: Props) {
  // `need` takes precedence over a given `label`.
  const face = { width, label: need ? 'NEED' : label, ...marks };
  if (card && isSvgCard(card)) return <Card card={card} imageSize="large" thumbnail={thumbnail} {...face} />;
  if (pack) return <PackFace pack={pack} thumbnail={thumbnail} onPress={handlePress} {...face} />;
  // A sticker without a copy in `fullSticker` is dimmed, unless `solidGhost` is set. It is marked
  // as selected if something is selected and the user has at most one copy: `ownedIds` of [5] with
  // `selectedIds` of [5] qualifies, but `ownedIds` of [5, 6] doesn't.
  if (stickerTemplate) {
    return (
      <StickerFace
        stickerTemplate={stickerTemplate}
        fullSticker={fullSticker}
        isDimmed={!fullSticker && !solidGhost}
        isSelected={ownedIds && ownedIds.length <= 1 && Boolean(stickerTemplate.selectedIds?.length)}
        onPress={handlePress}
        {...face}
      />
    );
  }
  if (!card) return null;
  const ghost = card.isGhost && !solidGhost;
  return (
    <MarkedFace {...face}>
      <LayeredCardFace card={card} width={width} thumbnail={thumbnail} ghost={ghost} fullView={fullView} />
    </MarkedFace>
  );
}
