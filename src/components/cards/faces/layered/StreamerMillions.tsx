/*
 * Draws a centred column near the bottom of a streamer's card: the follower count, then the name,
 * then the handle. The texts come from the card's template and the sizes from `baseRatio`. The
 * column is anchored at its lower edge, so the name and handle keep their place when the count is
 * left out.
 */
import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { FittedText } from '../FittedText';
import { scaledStyles } from '../scaledStyles';
import { russoOne, shadow } from '../textStyles';
import type { FaceContent } from './content';

export function StreamerMillions({ content }: { content: FaceContent }) {
  const { streamer, streamerTwitch, treatment } = content.template;
  // A missing count becomes NaN, and `NaN > 0` is false, so neither a missing count nor zero is
  // drawn.
  const followers = Number(streamerTwitch?.followers);
  const styles = sheet(content.baseRatio);
  return (
    <View style={styles.column}>
      {followers > 0 && <Text style={styles.followers}>{followers.toLocaleString()}</Text>}
      <FittedText style={{ ...styles.name, color: treatment.accentColor ?? colors.white }}>
        {streamer?.name}
      </FittedText>
      <FittedText style={styles.handle}>{streamer?.handle}</FittedText>
    </View>
  );
}

/**
 * Line heights are about 1.5 times the font sizes, as in 100 / 67 and 38 / 25.
 */
const sheet = scaledStyles((fraction) => ({
  column: { position: 'absolute', left: 0, right: 0, bottom: '15%', alignItems: 'center', zIndex: 9 },
  followers: { ...russoOne, fontSize: fraction(38), color: colors.white, textAlign: 'center' },
  name: {
    ...fontWeightBold(),
    width: fraction(4.2),
    fontSize: fraction(100),
    lineHeight: fraction(67),
    marginTop: fraction(24),
    textAlign: 'center',
  },
  handle: {
    ...fontWeightBlack(),
    ...shadow(fraction(350)),
    width: fraction(4.2),
    fontSize: fraction(38),
    lineHeight: fraction(25),
    letterSpacing: 1,
    color: colors.white,
    textAlign: 'center',
  },
}));
