import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText as Text } from '@/theme/Text';

/** Marks what the user doesn't own yet, in the upper left corner. */
export function NeedPill() {
  return (
    <View style={styles.pill}>
      <Text style={styles.text}>{'NEED'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 8,
    left: 8,
    zIndex: 1,
    height: 16,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 40,
    borderWidth: 1,
    borderColor: colors.darkGreen,
    backgroundColor: colors.darkGreen50,
  },
  text: { ...fontNumberBold(), fontSize: 8, color: colors.white },
});
