import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';

/**
 * Columns of the table's header and rows. The alignment is explicit, so that they also match in right-to-left
 * languages.
 */
export const COLUMNS = StyleSheet.create({
  mint: { width: 62, textAlign: 'left' },
  item: { flex: 1, minWidth: 0, paddingRight: space.s, textAlign: 'left' },
  rating: { textAlign: 'right' },
});
