import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';

/** Shared by the table's head and its rows. Also a heading that is written from the right stands over its column. */
export const COLUMNS = StyleSheet.create({
  mint: { width: 62, textAlign: 'left' },
  item: { flex: 1, minWidth: 0, paddingRight: space.s, textAlign: 'left' },
  rating: { textAlign: 'right' },
});
