/*
 * Holds the styles of a slide: a rounded purple row in which `words` takes the width left over by
 * its neighbors.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';

export const slideStyles = StyleSheet.create({
  slide: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
    paddingRight: 4,
    borderRadius: 14,
    backgroundColor: colors.midPurple,
  },
  words: { flex: 1, marginLeft: 8 },
  title: { color: colors.white, fontSize: 12, ...fontNumberBold() },
});
