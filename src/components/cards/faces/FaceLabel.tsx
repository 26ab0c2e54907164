import { type ColorValue, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { scaledStyles } from './scaledStyles';

interface Props {
  baseRatio: number;
  /** Shown as it is; an empty one draws nothing. */
  label?: string;
  color: ColorValue;
}

/** A word at the lower edge of a card or sticker, which it grows with. */
export function FaceLabel({ baseRatio, label, color }: Props) {
  if (!label) return null;
  const styles = sheet(baseRatio);
  return (
    <View style={[styles.label, { backgroundColor: color }]}>
      <Text style={styles.text}>{label}</Text>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  label: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: 0,
    height: fraction(45),
    borderRadius: fraction(90),
    paddingHorizontal: fraction(120),
    overflow: 'hidden',
    zIndex: 9,
  },
  text: {
    ...fontWeightExtraBold(),
    fontSize: fraction(70),
    lineHeight: fraction(45),
    color: colors.white,
    textAlign: 'center',
  },
}));
