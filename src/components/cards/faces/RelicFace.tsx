import { type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import type { ShownCard } from '../types';
import { RelicFullView } from './RelicFullView';
import { relicParts, WINDOW_WIDTH } from './relicParts';
import { ACROSS, overFace, russoOne } from './textStyles';

interface Props {
  card: ShownCard;
  /** The full view's. The face itself fills its container. */
  width?: number;
  /** Not owned: the face is faint, the full view isn't. */
  ghost?: boolean;
  /** Faint either way, as part of a tile of a missing card. */
  isFaint?: boolean;
  fullView?: boolean;
}

/** A card with an in-game item on it. */
export function RelicFace({
  card,
  width = WINDOW_WIDTH / 3.9,
  ghost = false,
  isFaint = false,
  fullView = false,
}: Props) {
  const parts = relicParts(card);
  if (!parts) return null;
  if (fullView) {
    return (
      <View needsOffscreenAlphaCompositing={isFaint} style={isFaint && styles.faint}>
        <RelicFullView parts={parts} width={width} />
      </View>
    );
  }

  const { isGameUsed } = parts;
  const places = isGameUsed ? gameUsed : unused;
  const fades = ghost || isFaint;
  return (
    // Android would otherwise fade each layer, and all would shine through.
    <View needsOffscreenAlphaCompositing={fades} style={[styles.tile, fades && styles.faint]}>
      <PlatformImage
        source={parts.background}
        contentFit="contain"
        contentPosition="top"
        style={places.background}
      />
      <PlatformImage source={parts.skin} contentFit="contain" style={places.skin} />
      <PlatformImage source={parts.border} contentFit="contain" style={styles.border} />
      {isGameUsed && <PlatformImage source={parts.playerImage} contentFit="contain" style={styles.player} />}
      <Text style={places.name}>{parts.nameTag}</Text>
      {isGameUsed && <Text style={styles.handle}>{parts.handle}</Text>}
    </View>
  );
}

const layer = (style: ViewStyle & ImageStyle) => ({ position: 'absolute', ...style }) as const;

const styles = StyleSheet.create({
  tile: { width: '100%', aspectRatio: 0.61, alignItems: 'center' },
  faint: { opacity: 0.3 },
  border: layer({ left: 0, top: 0, width: '100%', height: '100%', zIndex: 2 }),
  player: layer({ width: '26%', aspectRatio: 1, bottom: '7%', alignSelf: 'center', zIndex: 3 }),
  handle: overFace(WINDOW_WIDTH / 70, { ...ACROSS, bottom: '2.9%', color: '#111' }, fontWeightBold()),
});

const gameUsed = StyleSheet.create({
  background: layer({ top: '2.5%', left: '1%', width: '98%', height: '70%' }),
  skin: layer({ top: '10%', height: '55%', aspectRatio: 0.7, alignSelf: 'center', zIndex: 3 }),
  name: overFace(WINDOW_WIDTH / 80, { ...ACROSS, bottom: '26.2%' }, russoOne),
});

const unused = StyleSheet.create({
  background: layer({ top: '1.5%', left: '1%', width: '98%', height: '90%' }),
  skin: layer({ top: '3%', width: '95%', height: '85%', alignSelf: 'center', zIndex: 1 }),
  name: overFace(WINDOW_WIDTH / 70, { ...ACROSS, bottom: '6.5%', color: colors.white }, fontWeightBold()),
});
