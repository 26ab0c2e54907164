/*
 * Draws the parts of a Blast card: the handle with a bar below it, the round portrait, and the
 * team's logo with the score. Each component takes the same `FaceContent` and scales its styles to
 * the `baseRatio` in it. The blocks are positioned absolutely, so none of them moves when another
 * one changes its size.
 */
import { View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { FittedText } from '../FittedText';
import { scaledStyles } from '../scaledStyles';
import { blastScore } from '../statistics';
import { widthBesideMint } from './blocks';
import type { FaceContent } from './content';

/**
 * The handle may use the room beside the mint number plus 15%: if 200 are free, `FittedText` gets
 * a width of 230.
 */
export function BlastHandle({ content }: { content: FaceContent }) {
  const styles = sheet(content.baseRatio);
  // This font is narrower than `FittedText` assumes.
  const width = 1.15 * widthBesideMint(content, content.baseRatio / 70);
  return (
    <View style={styles.name}>
      <FittedText style={{ ...styles.handle, width }}>{content.template.player?.handle}</FittedText>
      <View style={styles.bar} />
    </View>
  );
}

/**
 * The circle clips the portrait. The image is 120% as high as the circle and starts 5% above it,
 * so about 15% is cut off at the bottom.
 */
export function BlastPortrait({ content }: { content: FaceContent }) {
  const styles = sheet(content.baseRatio);
  return (
    <View style={styles.circle}>
      <PlatformImage
        source={content.images.player('portrait')}
        contentFit="contain"
        style={styles.portrait}
      />
    </View>
  );
}

/**
 * The number comes from the template's `blastStats`, not from the `rating` in the content.
 */
export function BlastDetails({ content }: { content: FaceContent }) {
  const styles = sheet(content.baseRatio);
  return (
    <>
      <View style={styles.team}>
        <PlatformImage source={content.images.team('team_logo')} contentFit="contain" style={styles.logo} />
      </View>
      <View style={styles.score}>
        <Text style={styles.scoreTitle}>{'BLAST SCORE'}</Text>
        <Text style={styles.scoreValue}>{blastScore(content.template.blastStats)}</Text>
      </View>
    </>
  );
}

/**
 * The arguments for `borderRadius` are twice those for `width`: 10.3 to 5.15, and 46 to 23. Change
 * them together, or the portrait's circle and the team's disc stop being round.
 */
const sheet = scaledStyles((fraction) => ({
  name: { position: 'absolute', left: '13%', top: '8%', zIndex: 3 },
  handle: {
    fontFamily: 'ProximaNova-Semibold',
    fontSize: fraction(45),
    lineHeight: fraction(37),
    color: colors.white,
    marginBottom: 4,
  },
  bar: { width: fraction(70), height: fraction(400), backgroundColor: colors.white },
  circle: {
    position: 'absolute',
    top: '14.5%',
    left: '16.5%',
    width: fraction(5.15),
    height: fraction(5.15),
    borderRadius: fraction(10.3),
    paddingLeft: fraction(60),
    overflow: 'hidden',
    zIndex: 3,
  },
  portrait: { alignSelf: 'flex-start', height: '120%', aspectRatio: 1, top: '-5%', zIndex: 1 },
  team: {
    position: 'absolute',
    top: '43.5%',
    right: '14%',
    width: fraction(23),
    aspectRatio: 1,
    borderRadius: fraction(46),
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    zIndex: 3,
  },
  logo: { width: '90%', aspectRatio: 1 },
  score: { position: 'absolute', bottom: '20%', left: '11%', padding: 4, zIndex: 3 },
  // Small enough not to touch the portrait.
  scoreTitle: { fontSize: fraction(40), lineHeight: fraction(36), color: colors.white },
  scoreValue: { fontSize: fraction(14), lineHeight: fraction(12), color: colors.white },
}));
