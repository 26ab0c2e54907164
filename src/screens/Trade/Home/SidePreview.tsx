/*
 * Previews one party's side of a trade as a single small picture with a count of the remaining
 * items. `FirstItem` picks what to show, and an error boundary around it keeps an item that fails
 * to render from taking the rest of the row with it.
 */
import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import { PACK_RATIO } from '@/components/cards/PackTemplateImage';
import { StickerView } from '@/components/cards/StickerView';
import { TileFrame } from '@/components/cards/tile/TileFrame';
import { ItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import type { TradeParty, TradeSticker } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, texts } from '@/theme/scale';
import { PrintedText as Text } from '@/theme/Text';
import { PackImage } from '../PackImage';
import { useStickerDesign } from '../useStickerDesign';

const WIDTH = 66;
/**
 * 92.4 for the width of 66. The preview has this as its minimum height, so rows with different
 * items line up.
 */
const HEIGHT = 1.4 * WIDTH;

export const SidePreview = ({ party }: { party: TradeParty }) => (
  <View style={styles.preview}>
    <ItemErrorBoundary>
      <FirstItem {...party} />
    </ItemErrorBoundary>
    {party.count > 1 && <Text style={styles.more}>{`+${party.count - 1}`}</Text>}
  </View>
);

/**
 * Shows the first card, else the first sticker, else the first pack. An empty list gives
 * undefined, which leads on to the next type. A party with no items gets an empty frame, with the
 * balance in it if that is above 0.
 */
function FirstItem({ userId, cards: [card], stickers: [sticker], packs: [pack], tradeBalance }: TradeParty) {
  if (card) return <Card card={card} width={WIDTH} />;
  if (sticker?.stickerTemplate.images?.length) {
    return <StickerView stickerTemplate={sticker.stickerTemplate} width={WIDTH} />;
  }
  // A component of its own, because its hook must not be called conditionally here.
  if (sticker) return <StickerWithoutImages sticker={sticker} userId={userId} />;
  // The width follows from the height, so a pack is as tall as the frame of the other items.
  if (pack) return <PackImage pack={pack} width={PACK_RATIO * HEIGHT} />;
  return (
    <TileFrame width={WIDTH} height={HEIGHT} style={styles.middle}>
      {tradeBalance > 0 && <Text style={texts.figure}>{tradeBalance}</Text>}
    </TileFrame>
  );
}

/** Loads the images, because the trade doesn't include them. */
const StickerWithoutImages = ({ sticker, userId }: { sticker: TradeSticker; userId: number }) => (
  <StickerView stickerTemplate={useStickerDesign(sticker, userId, userId)} width={WIDTH} />
);

const styles = StyleSheet.create({
  preview: { width: WIDTH, minHeight: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  more: {
    ...texts.smallFigure,
    position: 'absolute',
    right: -8,
    paddingHorizontal: 6,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.white,
    color: colors.darkPurple,
  },
});
