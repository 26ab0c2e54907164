/*
 * Shows the team, the game, the rating and the player's flag in two rows at the bottom of a card.
 * The four cells are rendered in any case and have a fixed share of the strip, so a missing logo
 * or flag leaves a gap and the others keep their places.
 */
import { View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { PrintedText as Text } from '@/theme/Text';
import { flagOf } from '../flag';
import { scaledStyles } from '../scaledStyles';
import { russoOne, shadow } from '../textStyles';
import { ratingText } from '../texts';
import type { FaceContent } from './content';

export function RatingStrip({ content }: { content: FaceContent }) {
  const { images, rating, baseRatio, template } = content;
  const styles = sheet(baseRatio);
  return (
    <View style={styles.strip}>
      <View style={styles.cell}>
        <PlatformImage source={images.team('team_logo')} contentFit="contain" style={styles.team} />
      </View>
      <View style={styles.cell}>
        <PlatformImage source={images.game('logo')} contentFit="contain" style={styles.game} />
      </View>
      <View style={styles.cell}>
        <Text style={styles.rating}>{ratingText(rating)}</Text>
      </View>
      <View style={styles.cell}>
        <PlatformImage source={flagOf(template.player?.country)} contentFit="contain" style={styles.flag} />
      </View>
    </View>
  );
}

/**
 * Two cells take 98% of the inner width, so a third one wraps to the next row, and `space-evenly`
 * spreads the remaining 2%. As the strip is anchored on the left and right, its aspect ratio makes
 * it half as high as it is wide.
 */
const sheet = scaledStyles((fraction) => ({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    aspectRatio: 2,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    paddingHorizontal: fraction(80),
    paddingTop: fraction(50),
    marginBottom: fraction(50),
    zIndex: 3,
  },
  cell: {
    width: '49%',
    height: '50%',
    padding: fraction(80),
    alignItems: 'center',
    justifyContent: 'center',
  },
  team: { width: '50%', aspectRatio: 1 },
  game: { width: '50%', aspectRatio: 3 },
  rating: {
    ...russoOne,
    ...shadow(1, colors.transblack40, 0.5),
    fontSize: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
  flag: { height: '100%', aspectRatio: 1.8 },
}));
