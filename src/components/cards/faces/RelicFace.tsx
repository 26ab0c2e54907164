import type { ImageStyle, ViewStyle } from 'react-native';
import { Dimensions, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightExtraBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { sharpSize } from '../cardImages';
import { WaitingFrame } from '../tile/TileFrame';
import type { ShownCard } from '../types';
import { Film } from './Film';
import { FittedText } from './FittedText';
import { relicParts } from './relicParts';
import { baseRatioOf, faceHeight, scaledStyles } from './scaledStyles';
import { overFace, russoOne } from './textStyles';

interface Props {
  card: ShownCard;
  width?: number;
  /** Not owned. */
  ghost?: boolean;
  /** With the item's film, and where it was used. A card from `LARGE` points on always shows them. */
  fullView?: boolean;
}

const LARGE = 200;

/** A card with an in-game item on it. */
export function RelicFace({
  card,
  width = Dimensions.get('window').width / 3.9,
  ghost = false,
  fullView = width >= LARGE,
}: Props) {
  const parts = relicParts(card, sharpSize(width) !== 'large');
  if (!parts) return null;
  const { isGameUsed, film } = parts;
  const places = isGameUsed ? gameUsed : unused;
  const texts = sheet(baseRatioOf(width));
  const height = faceHeight(width);
  return (
    // Android would otherwise fade each layer, and all would shine through.
    <View
      needsOffscreenAlphaCompositing={ghost}
      style={[styles.face, { width, height }, ghost && styles.faint]}
    >
      <WaitingFrame template={card.cardTemplate} width={width} height={height} style={styles.ground} />
      <PlatformImage
        source={parts.background}
        contentFit="contain"
        contentPosition="top"
        style={places.background}
      />
      {film && fullView ? (
        <View style={places.film}>
          <Film source={imageUrl(film)} muted loop fit="cover" style={styles.fill} />
        </View>
      ) : (
        <PlatformImage source={parts.skin} contentFit="contain" style={places.skin} />
      )}
      <PlatformImage source={parts.border} contentFit="contain" style={styles.border} />
      {isGameUsed && (
        <>
          <PlatformImage source={parts.playerImage} contentFit="contain" style={styles.player} />
          <FittedText style={texts.handle}>{parts.handle}</FittedText>
          {fullView && (
            <>
              <Fact title="LOCATION" value={parts.tournament} side="left" width={width} />
              <Fact title="WEAR QUALITY" value={String(parts.wearQuality ?? '')} side="right" width={width} />
            </>
          )}
        </>
      )}
      <FittedText style={{ ...texts.title, ...places.title }}>{parts.title}</FittedText>
    </View>
  );
}

interface FactProps {
  title: string;
  value: string;
  side: 'left' | 'right';
  width: number;
}

function Fact({ title, value, side, width }: FactProps) {
  const texts = sheet(baseRatioOf(width));
  return (
    <View style={[styles.fact, { [side]: '7%' }]}>
      <Text style={texts.factTitle}>{title}</Text>
      <Text style={texts.factValue}>{value}</Text>
    </View>
  );
}

const layer = (style: ViewStyle & ImageStyle) => ({ position: 'absolute', ...style }) as const;

const styles = StyleSheet.create({
  face: { alignItems: 'center' },
  faint: { opacity: 0.3 },
  fill: { width: '100%', height: '100%' },
  ground: layer({ left: 0, top: 0 }),
  border: layer({ left: 0, top: 0, width: '100%', height: '100%', zIndex: 2 }),
  player: layer({ width: '26%', aspectRatio: 1, bottom: '7%', alignSelf: 'center', zIndex: 3 }),
  fact: layer({ bottom: '13%', width: '26%', zIndex: 10 }),
});

const gameUsed = StyleSheet.create({
  background: layer({ top: '2.5%', left: '1%', width: '98%', height: '70%' }),
  skin: layer({ top: '10%', height: '55%', aspectRatio: 0.7, alignSelf: 'center', zIndex: 3 }),
  film: layer({ top: '3%', width: '90%', height: '66%', alignSelf: 'center', zIndex: 1 }),
  title: { ...russoOne, bottom: '26.2%' },
});

const unused = StyleSheet.create({
  background: layer({ top: '1.5%', left: '1%', width: '98%', height: '90%' }),
  skin: layer({ top: '3%', width: '95%', height: '85%', alignSelf: 'center', zIndex: 1 }),
  film: layer({ top: '3%', width: '95%', height: '85%', alignSelf: 'center', zIndex: 1 }),
  title: { ...fontWeightBold(), bottom: '9%' },
});

const sheet = scaledStyles((fraction) => ({
  title: overFace(fraction(55), { left: '10%', width: fraction(4.4), textAlign: 'center' }),
  // On the frame's plate.
  handle: overFace(
    fraction(62),
    { left: '29%', width: fraction(8.3), bottom: '1.7%', textAlign: 'center', color: '#111' },
    fontWeightBold(),
  ),
  factTitle: { ...fontWeightExtraBold(), fontSize: fraction(120), color: '#dcbe7b', textAlign: 'center' },
  factValue: { ...fontWeightBold(), fontSize: fraction(105), color: colors.white, textAlign: 'center' },
}));
