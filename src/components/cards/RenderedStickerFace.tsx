/*
 * Draws one sticker as a pressable tile: its `main_size200` picture with a need pill, a market
 * badge, a label and a number of copies around it. `ghost` has two effects, since it adds the pill
 * and also dims the picture, and `solidGhost` cancels only the second. `width` doesn't resize the
 * picture: it only sets the scale of the label, and falls back to `size` and then to 150.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Sticker, StickerTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { FaceLabel } from './faces/FaceLabel';
import { baseRatioOf } from './faces/scaledStyles';
import { countText } from './faces/texts';
import { MarketBadge } from './tile/MarketBadge';
import { NeedPill } from './tile/NeedPill';
import { PressableFace } from './tile/PressableFace';

export interface RenderedStickerFaceProps {
  stickerTemplate: StickerTemplate;
  /** The picture's side; by default almost all of the parent's width. */
  size?: number;
  /** The label grows with it. */
  width?: number;
  /** Not owned. */
  ghost?: boolean;
  /** Undimmed though not owned. */
  solidGhost?: boolean;
  /** The owned sticker. */
  fullSticker?: Sticker;
  /** The user's own listing: no need to say that it is on the market. */
  listing?: boolean;
  label?: string;
  /**
   * Fills the label's background; its letters stay white.
   */
  labelColor?: ColorValue;
  count?: number;
  handlePress?: () => void;
}

/** A sticker in a list. */
export function RenderedStickerFace({
  stickerTemplate,
  size,
  width = size ?? 150,
  ghost = false,
  solidGhost = false,
  fullSticker,
  listing = false,
  label,
  labelColor = colors.darkTeal,
  count = 1,
  handlePress,
}: RenderedStickerFaceProps) {
  // Kept in a variable because an empty text must also remove the green bubble around it.
  const copies = countText(count);
  return (
    <PressableFace label={stickerTemplate.title} onPress={handlePress} style={styles.face}>
      {ghost && <NeedPill />}
      <PlatformImage
        source={imageSourceFromList(stickerTemplate.images, { name: 'main_size200' })}
        contentFit="contain"
        style={[styles.picture, { width: size ?? '95%' }, ghost && !solidGhost && styles.dimmed]}
      />
      {fullSticker?.isMarketList && !listing && <MarketBadge />}
      <FaceLabel baseRatio={baseRatioOf(width)} label={label} color={labelColor} />
      {copies !== '' && (
        <View style={styles.count}>
          <Text style={styles.countText}>{copies}</Text>
        </View>
      )}
    </PressableFace>
  );
}

/**
 * `dimmed` is applied to the picture alone, so the pill, badge and label stay opaque on a sticker
 * that isn't owned. `aspectRatio` makes the picture square, so its width is enough to fix its
 * height.
 */
const styles = StyleSheet.create({
  face: { alignItems: 'center' },
  picture: { aspectRatio: 1 },
  dimmed: { opacity: 0.4 },
  count: {
    position: 'absolute',
    top: 0,
    right: 0,
    marginTop: 7.5,
    marginRight: 7.5,
    padding: 5,
    borderRadius: 15,
    backgroundColor: colors.darkGreen,
  },
  countText: { fontSize: 10, lineHeight: 12, color: colors.white },
});
