import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';

/** The card on a page that holds what belongs together. `style` gives it its place. */
export function Panel({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.panel, style]} />;
}

const styles = StyleSheet.create({
  panel: { padding: space.l, borderRadius: corner.card, backgroundColor: colors.midPurple },
});
