import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { getCardImageUrls, sharpImageSize } from '../cardImages';
import { cardHeight, isOldSeason } from '../seasons';
import { CardBitmap } from '../tile/CardBitmap';
import { GhostMarker } from '../tile/GhostMarker';
import type { ImageSize, ShownCard } from '../types';
import { RelicFace } from './RelicFace';
import { renderedFaceParts } from './rendered/renderedFaceParts';
import { faceHeight } from './scaledStyles';

interface Props {
  card: ShownCard;
  width?: number;
  /** By default, calculated from the width and the template. Ignored for older cards. */
  height?: number;
  /** `large` can add a placeholder while the image loads, which is too slow for long lists. */
  size?: ImageSize;
  /** Whether the user doesn't own the card. Dims it, and adds an icon to most older cards. */
  ghost?: boolean;
  /** Dims the card without the icon that `ghost` adds. */
  isDimmed?: boolean;
  /** On a relic card, shows the video and the details of its in-game item. By default, true for wide cards. */
  fullView?: boolean;
}

/** Usually an image that the service has rendered. On older cards, the app adds texts. */
export function RenderedCardFace({
  card,
  width = 0,
  height: givenHeight,
  size,
  ghost = false,
  isDimmed = ghost,
  fullView,
}: Props) {
  const template = card.cardTemplate;
  if (!template) return null;
  const isOld = isOldSeason(template.properties?.season);
  if (isOld && (card.relic || template.cardType === 'relic')) {
    return <RelicFace card={card} width={width || undefined} ghost={isDimmed} fullView={fullView} />;
  }
  const height = isOld ? faceHeight(width) : (givenHeight ?? cardHeight(template, width));
  const sharp = sharpImageSize(width);
  const face = isOld
    ? renderedFaceParts(card, template, width, sharp)
    : { imageUrl: getCardImageUrls(card, sharp).bitmap, texts: [], ghostIcon: undefined };
  if (!face || width === 0) return null;
  const image = (
    <CardBitmap
      card={card}
      url={face.imageUrl}
      width={width}
      height={height}
      isDimmed={isDimmed}
      hasPlaceholder={size === 'large'}
    >
      {face.texts}
    </CardBitmap>
  );
  if (!ghost || !face.ghostIcon) return image;
  return (
    <View>
      {image}
      <View style={styles.ghostLayer}>
        <GhostMarker
          icon={face.ghostIcon}
          color={colors.darkPink}
          backgroundColor={colors.darkerPurple}
          width={width}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ghostLayer: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});
