import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export const Texts = () =>
  Object.entries(texts).map(([role, style]) => (
    <View key={role} style={styles.line}>
      <Text style={[style, styles.wide]}>{role}</Text>
      <Text style={texts.note}>{`${style.fontSize} / ${style.lineHeight}`}</Text>
    </View>
  ));

export const Distances = () =>
  Object.entries(space).map(([role, distance]) => (
    <View key={role} style={styles.line}>
      <Text style={[texts.note, styles.role]}>{role}</Text>
      <View style={[styles.bar, { width: distance }]} />
      <Text style={texts.note}>{distance}</Text>
    </View>
  ));

export const Corners = () => (
  <View style={styles.boxes}>
    {Object.entries(corner).map(([role, borderRadius]) => (
      <View key={role} style={[styles.box, { borderRadius }]}>
        <Text style={texts.note}>{role}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  wide: { flex: 1 },
  role: { width: 44 },
  bar: { height: 16, backgroundColor: colors.darkPink },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  box: {
    width: 80,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.inactive60,
    backgroundColor: colors.lightPurple,
  },
});
