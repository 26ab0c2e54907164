import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

interface Props {
  /** Per cent. */
  saving: number;
}

export function SaleStamp({ saving }: Props) {
  return (
    <View style={styles.stamp}>
      <Text style={styles.saving}>{`${saving}%`}</Text>
      <Text style={styles.off}>OFF</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  stamp: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: 23,
    backgroundColor: colors.darkGreen,
    transform: [{ rotate: '-20deg' }],
  },
  saving: { color: colors.white, fontSize: 11, lineHeight: 14, ...fontNumberBold() },
  off: { color: colors.white, fontSize: 8, lineHeight: 10, ...fontNumberBold() },
});
