import { View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';
import { countText } from '../faces/texts';

interface Props {
  /** Copies; nothing is drawn for a single one. */
  count?: number;
  /** The tile's. */
  width: number;
}

/** Hangs a little over the tile's lower edge. */
export function CountPill({ count, width }: Props) {
  const text = countText(count);
  if (!text) return null;
  const styles = sheet(baseRatioOf(width));
  return (
    <View style={styles.pill}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: '-2%',
    paddingHorizontal: fraction(70),
    borderRadius: fraction(30),
    borderWidth: 2,
    borderColor: colors.darkerPurple,
    backgroundColor: colors.darkGreen70,
    zIndex: 9,
  },
  text: {
    ...fontNumberBold(),
    fontSize: fraction(50),
    height: fraction(30),
    lineHeight: fraction(30),
    color: colors.white,
    textAlign: 'center',
  },
}));
