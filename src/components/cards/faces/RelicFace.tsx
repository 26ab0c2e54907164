/*
 * Stacks the layers of a relic card: a waiting frame, the background, the item's video or picture,
 * the border and the texts. `relicParts` supplies the content, and its `isGameUsed` selects one of
 * two style sheets and decides whether the player, the handle and the facts appear. Boxes are
 * mostly percentages of the face, while text sizes come from `sheet`, scaled by the face's width.
 */
import type { ImageStyle, ViewStyle } from 'react-native';
import { Dimensions, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightExtraBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { sharpImageSize } from '../cardImages';
import { WaitingFrame } from '../tile/TileFrame';
import type { ShownCard } from '../types';
import { CardVideo } from './CardVideo';
import { FittedText } from './FittedText';
import { relicParts } from './relicParts';
import { baseRatioOf, faceHeight, scaledStyles } from './scaledStyles';
import { faceText, russoOne } from './textStyles';

interface Props {
  card: ShownCard;
  width?: number;
  ghost?: boolean;
  /** Shows the item's video, and details such as where it was used. By default, true from a width of `LARGE` points. */
  fullView?: boolean;
}

/**
 * Measured in points, so the pixel ratio has no influence. The default of `fullView` reads
 * `width`, which therefore has to stay before it in the parameter list.
 */
const LARGE = 200;

/** The face of a relic card, which shows an item from a game. */
export function RelicFace({
  card,
  width = Dimensions.get('window').width / 3.9,
  ghost = false,
  fullView = width >= LARGE,
}: Props) {
  // The flag tells whether images below the large size are sharp enough. At 122 points it is true
  // with a pixel ratio of 2 (195.2 pixels needed, at most 201) and false with a ratio of 3
  // (292.8).
  const parts = relicParts(card, sharpImageSize(width) !== 'large');
  if (!parts) return null;
  const { isGameUsed, video } = parts;
  // Both sheets must keep the same keys, since the markup below reads `background`, `skin`,
  // `video` and `title` from either.
  const layers = isGameUsed ? gameUsed : unused;
  const texts = sheet(baseRatioOf(width));
  const height = faceHeight(width);
  return (
    // Without `needsOffscreenAlphaCompositing`, Android would make each layer transparent, and lower layers would show
    // through.
    <View
      needsOffscreenAlphaCompositing={ghost}
      style={[styles.face, { width, height }, ghost && styles.dimmed]}
    >
      <WaitingFrame template={card.cardTemplate} width={width} height={height} style={styles.frame} />
      <PlatformImage
        source={parts.background}
        contentFit="contain"
        contentPosition="top"
        style={layers.background}
      />
      {video && fullView ? (
        <View style={layers.video}>
          <CardVideo source={imageUrl(video)} muted loop fit="cover" style={styles.fill} />
        </View>
      ) : (
        <PlatformImage source={parts.skin} contentFit="contain" style={layers.skin} />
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
      <FittedText style={{ ...texts.title, ...layers.title }}>{parts.title}</FittedText>
    </View>
  );
}

interface FactProps {
  title: string;
  /**
   * May be empty, as for an unknown wear quality; the title is still shown then.
   */
  value: string;
  /**
   * Doubles as the name of the style property that places the fact 7% from that edge.
   */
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

/**
 * `as const` keeps the type of `position` as the literal `'absolute'`; a plain string wouldn't be
 * accepted as a style.
 */
const layer = (style: ViewStyle & ImageStyle) => ({ position: 'absolute', ...style }) as const;

/**
 * The border's `zIndex` of 2 is the reference for the other layers: videos and the picture of an
 * unused item have 1 and lie beneath it, while the player and the picture of a used item have 3
 * and lie above it.
 */
const styles = StyleSheet.create({
  face: { alignItems: 'center' },
  dimmed: { opacity: 0.3 },
  fill: { width: '100%', height: '100%' },
  frame: layer({ left: 0, top: 0 }),
  border: layer({ left: 0, top: 0, width: '100%', height: '100%', zIndex: 2 }),
  player: layer({ width: '26%', aspectRatio: 1, bottom: '7%', alignSelf: 'center', zIndex: 3 }),
  fact: layer({ bottom: '13%', width: '26%', zIndex: 10 }),
});

/**
 * The item ends well above the lower edge, which leaves room for the title, the player's picture
 * and the two facts.
 */
const gameUsed = StyleSheet.create({
  background: layer({ top: '2.5%', left: '1%', width: '98%', height: '70%' }),
  skin: layer({ top: '10%', height: '55%', aspectRatio: 0.7, alignSelf: 'center', zIndex: 3 }),
  video: layer({ top: '3%', width: '90%', height: '66%', alignSelf: 'center', zIndex: 1 }),
  title: { ...russoOne, bottom: '26.2%' },
});

/**
 * Without a player or facts below it, the item can take up 85% of the height, and the title moves
 * down to 9% from the bottom.
 */
const unused = StyleSheet.create({
  background: layer({ top: '1.5%', left: '1%', width: '98%', height: '90%' }),
  skin: layer({ top: '3%', width: '95%', height: '85%', alignSelf: 'center', zIndex: 1 }),
  video: layer({ top: '3%', width: '95%', height: '85%', alignSelf: 'center', zIndex: 1 }),
  title: { ...fontWeightBold(), bottom: '9%' },
});

/**
 * The widths of `title` and `handle` have to be numbers, because `FittedText` shrinks a text only
 * if its width is one. `title` sets no `bottom` here: `gameUsed` or `unused` adds it, along with
 * the font.
 */
const sheet = scaledStyles((fraction) => ({
  title: faceText(fraction(55), { left: '10%', width: fraction(4.4), textAlign: 'center' }),
  // Places the player's nickname on the name plate at the bottom of the frame.
  handle: faceText(
    fraction(62),
    { left: '29%', width: fraction(8.3), bottom: '1.7%', textAlign: 'center', color: '#111' },
    fontWeightBold(),
  ),
  factTitle: { ...fontWeightExtraBold(), fontSize: fraction(120), color: '#dcbe7b', textAlign: 'center' },
  factValue: { ...fontWeightBold(), fontSize: fraction(105), color: colors.white, textAlign: 'center' },
}));
