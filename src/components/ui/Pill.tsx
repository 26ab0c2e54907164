/*
 * Shows a short uppercase label on a single line, centered in a box of fixed height. The box has
 * no background of its own, so a caller that wants one passes it in `style`, which comes last and
 * can override the sizes.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  label: string;
  color: string;
  /** Uses a narrower font that ignores the phone's font size setting, so that the longest label fits into a tile. */
  narrow?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Pill({ label, color, narrow = false, style }: Props) {
  return (
    <View style={[styles.box, narrow && styles.narrowBox, style]}>
      <Text
        numberOfLines={1}
        allowFontScaling={!narrow}
        style={[styles.text, narrow && styles.narrowText, { color }]}
      >
        {label}
      </Text>
    </View>
  );
}

/**
 * The narrow styles come after the basic ones and replace only what they name: the height drops
 * from 24 to 20 and the side padding from 8 to 4.
 */
const styles = StyleSheet.create({
  box: {
    maxWidth: '100%',
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 3,
  },
  narrowBox: { height: 20, paddingHorizontal: 4 },
  text: { fontSize: 10, textAlign: 'center', textTransform: 'uppercase', ...fontNumberBold() },
  narrowText: { ...fontWeightBold(), letterSpacing: -0.4 },
});
