import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { describeAcquireTypes } from './acquireTypes';

export function AcquireTypeBadge({ types }: { types: readonly string[] }) {
  const words = describeAcquireTypes(types);
  if (!words) return null;
  const [from, to] = words.background;
  return (
    <LinearGradient
      colors={[colors[from], colors[to]]}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={styles.pill}
    >
      <Text numberOfLines={1} style={[styles.text, { color: colors[words.labelColor] }]}>
        {words.prefix !== '' && <Text style={{ color: colors[words.prefixColor] }}>{words.prefix} </Text>}
        {words.labels}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: space.s, paddingVertical: 2, borderRadius: corner.round },
  text: { ...fontNumberBold(), fontSize: 8, lineHeight: 12, textTransform: 'uppercase' },
});
