/*
 * Draws a text in an outlined pill, which the level panel and the counting animation share; the
 * caller passes the text already translated.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';

export const LevelBonus = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The height is a minimum, so the pill can grow with enlarged text.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 22,
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderColor: colors.darkGreen,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen20,
  },
  text: { ...fontWeightBlack(), fontSize: 12, lineHeight: 16, color: colors.white },
});
