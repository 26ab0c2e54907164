/*
 * Draws a round green badge, tilted counterclockwise, with the discount above the word OFF. The
 * number is shown just as it is passed, so rounding is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface Props {
  /** Discount in percent. */
  saving: number;
}

export function SaleStamp({ saving }: Props) {
  return (
    <View style={styles.stamp}>
      <PrintedText style={styles.saving}>{`${saving}%`}</PrintedText>
      <PrintedText style={styles.off}>OFF</PrintedText>
    </View>
  );
}

/**
 * The border leaves 48 - 2 * 2 = 44 inside, and the two line heights need 14 + 12 = 26 of it.
 */
const styles = StyleSheet.create({
  stamp: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
    transform: [{ rotate: '-20deg' }],
  },
  saving: { ...texts.figure, lineHeight: 14 },
  off: { ...texts.label, ...fontNumberBold(), lineHeight: 12, color: colors.white },
});
