import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';

/** What the Home tab's blocks have in common. */
export const blockStyles = StyleSheet.create({
  block: { marginHorizontal: 20, marginBottom: 30 },
  title: {
    marginBottom: 12,
    color: colors.white,
    fontSize: 14,
    textTransform: 'uppercase',
    ...fontNumberBold(),
  },
});
