import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  label: string;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** The small box with one word in capitals that names a tier or an edition. */
export function Pill({ label, color, style }: Props) {
  return (
    <View style={[styles.box, style]}>
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    maxWidth: '100%',
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 3,
  },
  text: { fontSize: 10, textAlign: 'center', textTransform: 'uppercase', ...fontNumberBold() },
});
