import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { scaledStyles } from '../scaledStyles';
import type { FaceContent } from './content';

/** A player's handle over the full name. */
export function NameAndHandle({ content }: { content: FaceContent }) {
  const { player } = content.template;
  const styles = sheet(content.baseRatio);
  return (
    <View style={styles.box}>
      <Text style={styles.handle}>{player?.handle}</Text>
      <Text style={styles.name}>{player?.name}</Text>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  box: { position: 'absolute', left: '11%', bottom: fraction(6.5), zIndex: 10 },
  handle: { ...fontWeightBlack(), fontSize: fraction(50), color: colors.white },
  name: { ...fontWeightBold(), fontSize: fraction(80), color: colors.grey, marginBottom: 4 },
}));
