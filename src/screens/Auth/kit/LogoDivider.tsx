/*
 * Draws a small logo centred between two thin lines, with an optional caption below them.
 */
import logo from '@assets/images/logos/brivo-light.png';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /** This component doesn't translate the label. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * `style` goes to the outer view, around the row and the label together. Without a label there is
 * no text element at all, so its top margin takes no space either.
 */
export function LogoDivider({ label, style }: Props) {
  return (
    <View style={style}>
      <View style={styles.row}>
        <View style={styles.line} />
        <PlatformImage source={logo} contentFit="contain" style={styles.logo} />
        <View style={styles.line} />
      </View>
      {label ? <Text style={styles.label}>{label}</Text> : null}
    </View>
  );
}

/**
 * The logo takes 56 + 2 × 6 = 68 points of the row, and the two lines share the rest equally: 146
 * each in a row 360 wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { flex: 1, height: 1, borderRadius: 1, backgroundColor: colors.transwhite10 },
  logo: { width: 56, height: 12, marginHorizontal: 6 },
  label: { marginTop: space.s, color: colors.white, fontSize: 14, lineHeight: 18, textAlign: 'center' },
});
