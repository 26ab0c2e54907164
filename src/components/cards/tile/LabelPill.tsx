import { type ColorValue, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';

interface Props {
  label?: string;
  labelColor?: ColorValue;
  /** Width of the tile. */
  width: number;
}

export function LabelPill({ label, labelColor = colors.darkGreen60, width }: Props) {
  if (!label) return null;
  const styles = sheet(baseRatioOf(width));
  return (
    <View style={[styles.pill, { backgroundColor: labelColor }]}>
      <Text style={styles.text}>{label}</Text>
    </View>
  );
}

const sheet = scaledStyles((fraction) => ({
  pill: {
    marginBottom: 4,
    paddingHorizontal: fraction(70),
    borderRadius: 30,
    borderWidth: 1,
    borderColor: colors.darkGreen,
    overflow: 'hidden',
  },
  text: { ...fontNumberBold(), fontSize: fraction(50), color: colors.white, textAlign: 'center' },
}));
