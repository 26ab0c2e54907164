import selected from '@assets/animations/selected.json';
import { StyleSheet, View } from 'react-native';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Sticker, StickerTemplate } from '@/data/records';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { MarketBadge } from './tile/MarketBadge';
import { PressableFace } from './tile/PressableFace';

/** Screens that let the user pick stickers note the picked ones on the design. */
export type PickableStickerTemplate = StickerTemplate & { selectedIds?: readonly number[] };

interface Props {
  stickerTemplate: PickableStickerTemplate;
  /** The owned sticker; without one the face is dimmed. */
  fullSticker?: Sticker;
  /** Undimmed though not owned. */
  solidGhost?: boolean;
  need?: boolean;
  /** The user's stickers of this design. */
  ownedIds?: readonly number[];
  handlePress?: () => void;
}

/** A sticker shown large. */
export function StickerFace({
  stickerTemplate,
  fullSticker,
  solidGhost,
  need,
  ownedIds,
  handlePress,
}: Props) {
  const { images, selectedIds = [], title } = stickerTemplate;
  const isPicked = ownedIds && ownedIds.length <= 1 && selectedIds.length > 0;
  return (
    <PressableFace label={title} onPress={handlePress} style={styles.face}>
      <PlatformImage
        source={imageSourceFromList(images, { name: 'main_size800' })}
        contentFit="contain"
        style={[styles.picture, !fullSticker && !solidGhost && styles.dimmed]}
      />
      {fullSticker?.isMarketList && <MarketBadge />}
      {need && (
        <View style={styles.need}>
          <Text style={styles.needText}>{'NEED'}</Text>
        </View>
      )}
      {isPicked && (
        <View style={styles.picked} pointerEvents="none">
          <VectorAnimation source={selected} style={styles.animation} />
        </View>
      )}
    </PressableFace>
  );
}

const styles = StyleSheet.create({
  face: { alignItems: 'center' },
  picture: { width: '95%', aspectRatio: 1 },
  dimmed: { opacity: 0.4 },
  need: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    padding: 5,
    borderRadius: 25,
    overflow: 'hidden',
    backgroundColor: colors.darkTeal,
    zIndex: 9,
  },
  needText: {
    ...fontWeightExtraBold(),
    fontSize: 10,
    lineHeight: 12,
    color: colors.white,
    textAlign: 'center',
  },
  picked: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 60, height: 60 },
});
