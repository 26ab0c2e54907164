import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold } from '@/theme/fonts';
import { FittedText } from '../FittedText';
import { scaledStyles } from '../scaledStyles';
import type { FaceContent } from './content';

export function NameAndHandle({ content }: { content: FaceContent }) {
  const { player } = content.template;
  const styles = sheet(content.baseRatio);
  return (
    <View style={styles.box}>
      <FittedText style={styles.handle}>{player?.handle}</FittedText>
      <FittedText style={styles.name}>{player?.name}</FittedText>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  box: { position: 'absolute', left: '11%', bottom: fraction(6.5), zIndex: 10 },
  // The fixed line heights keep both texts in place if their fonts shrink. The widths leave room for the flag and team.
  handle: {
    ...fontWeightBlack(),
    width: fraction(4.6),
    fontSize: fraction(50),
    lineHeight: fraction(34),
    color: colors.white,
  },
  name: {
    ...fontWeightBold(),
    width: fraction(6.7),
    fontSize: fraction(80),
    lineHeight: fraction(54),
    marginBottom: 4,
    color: colors.grey,
  },
}));
