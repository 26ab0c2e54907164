import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

/** What a card's level brings. */
export const LevelBonus = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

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
  text: { ...texts.button, fontSize: 12, lineHeight: 16 },
});
