import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { getCardImageUrls, sharpSize } from '../cardImages';
import { cardHeight, isOldSeason } from '../seasons';
import { CardBitmap } from '../tile/CardBitmap';
import { GhostMarker } from '../tile/GhostMarker';
import type { ImageSize, ShownCard } from '../types';
import { RelicFace } from './RelicFace';
import { finishedFace } from './rendered/finishedFace';
import { faceHeight } from './scaledStyles';

interface Props {
  card: ShownCard;
  width?: number;
  /** By default the shape of the card's season; older cards have no other. */
  height?: number;
  /** `large` for one of few cards: until its picture has come, one that is known takes its place. */
  size?: ImageSize;
  /** Not owned: faint, under a sign of its own. */
  ghost?: boolean;
  /** Only faint: the tile around it says that the card is missing. */
  isFaint?: boolean;
  /** Relics show their film; wide ones always do. */
  fullView?: boolean;
}

/** A card as a tile: the picture that the service has made of it, and what is written on it here. */
export function RenderedCardFace({
  card,
  width = 0,
  height: givenHeight,
  size,
  ghost = false,
  isFaint = ghost,
  fullView,
}: Props) {
  const template = card.cardTemplate;
  if (!template) return null;
  const isOld = isOldSeason(template.properties?.season);
  if (isOld && (card.relic || template.cardType === 'relic')) {
    return <RelicFace card={card} width={width || undefined} ghost={isFaint} fullView={fullView} />;
  }
  const height = isOld ? faceHeight(width) : (givenHeight ?? cardHeight(template, width));
  const sharp = sharpSize(width);
  const face = isOld
    ? finishedFace(card, template, width, sharp)
    : { address: getCardImageUrls(card, sharp).bitmap, texts: [], ghostIcon: undefined };
  if (!face || width === 0) return null;
  const picture = (
    <CardBitmap
      card={card}
      address={face.address}
      width={width}
      height={height}
      isFaint={isFaint}
      hasStandIn={size === 'large'}
    >
      {face.texts}
    </CardBitmap>
  );
  if (!ghost || !face.ghostIcon) return picture;
  return (
    <View>
      {picture}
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
