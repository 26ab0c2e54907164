/*
 * Draws a relic card at a given width, in one of two arrangements chosen by `isGameUsed`. The
 * panel stacks the background, the film or the still skin, the border and the name through
 * absolute positions and `zIndex`. A game-used relic also gets the player's picture, the handle
 * and two facts at its sides. Both arrangements share one markup, which reads the styles that
 * differ through `places`.
 */
import { StyleSheet, View } from 'react-native';
import { imageUrl } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightExtraBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { Film } from './Film';
import { type RelicParts, WINDOW_WIDTH } from './relicParts';
import { ACROSS, overFace, russoOne } from './textStyles';

interface Props {
  parts: RelicParts;
  /**
   * The height follows from the panel's aspect ratio of 0.595: a width of 238 gives a height of
   * 400.
   */
  width: number;
}

/** A relic card on its own: its item moves, and the card tells where it was used. */
export function RelicFullView({ parts, width }: Props) {
  const { isGameUsed, film, skin, nameTag, tournament, wearQuality } = parts;
  // Both sheets need the keys `film` and `name`, as the markup below uses them without knowing
  // which sheet it got.
  const places = isGameUsed ? gameUsed : unused;
  return (
    <View style={[styles.panel, { width }]}>
      <PlatformImage source={parts.background} contentFit="contain" style={styles.background} />
      <View style={places.film}>
        {film ? (
          <Film source={imageUrl(film)} muted loop fit="cover" style={styles.fill} />
        ) : (
          <PlatformImage source={skin} contentFit="contain" style={styles.fill} />
        )}
      </View>
      <PlatformImage source={parts.border} contentFit="contain" style={styles.border} />
      {isGameUsed && (
        <>
          <PlatformImage source={parts.playerImage} contentFit="contain" style={styles.player} />
          <Text style={styles.handle}>{parts.handle}</Text>
          <Fact title="LOCATION" value={tournament} side="left" />
          <Fact title="WEAR QUALITY" value={String(wearQuality ?? '')} side="right" />
        </>
      )}
      <Text style={places.name}>{nameTag}</Text>
    </View>
  );
}

/**
 * `side` becomes a style key, so the 20 is a distance from either the left or the right edge. A
 * missing wear quality arrives as an empty string, which leaves the title without a value.
 */
function Fact({ title, value, side }: { title: string; value: string; side: 'left' | 'right' }) {
  return (
    <View style={[styles.fact, { [side]: 20 }]}>
      <Text style={styles.factTitle}>{title}</Text>
      <Text style={styles.factValue}>{value}</Text>
    </View>
  );
}

const centred = { position: 'absolute', alignSelf: 'center' } as const;

const styles = StyleSheet.create({
  panel: { alignSelf: 'center', aspectRatio: 0.595 },
  fill: { width: '100%', height: '100%' },
  background: { position: 'absolute', top: '2.5%', width: '100%', height: '70%' },
  border: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%', zIndex: 2 },
  player: { ...centred, width: '26%', aspectRatio: 1, bottom: '7%', zIndex: 3 },
  handle: overFace(WINDOW_WIDTH / 26, { ...ACROSS, bottom: '3.4%', color: '#111' }),
  fact: { position: 'absolute', bottom: '13%', width: '24%', zIndex: 10 },
  factTitle: { ...fontWeightExtraBold(), fontSize: 8, color: '#dcbe7b', textAlign: 'center' },
  factValue: { ...fontWeightBold(), fontSize: 9, color: colors.white, textAlign: 'center' },
});

/**
 * The film ends 69% down the card, which leaves the lower part to the name, the facts, the player
 * and the handle.
 */
const gameUsed = StyleSheet.create({
  film: { ...centred, top: '3%', width: '90%', height: '66%', zIndex: 1 },
  name: overFace(WINDOW_WIDTH / 26, { ...ACROSS, bottom: '26.2%' }, russoOne),
});

/**
 * Without the facts and the player, the film can reach 88% down the card, and the name moves below
 * it.
 */
const unused = StyleSheet.create({
  film: { ...centred, top: '3%', width: '95%', height: '85%', zIndex: 1 },
  name: overFace(WINDOW_WIDTH / 25, { ...ACROSS, bottom: '6.5%' }, fontWeightBold()),
});
