import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';

/** Shared by the table's head and its rows. */
export const COLUMNS = StyleSheet.create({
  mint: { width: 62 },
  item: { flex: 1, paddingRight: space.s },
  rating: { textAlign: 'right' },
});
