import { StyleSheet } from 'react-native';

/** Shared by the table's head and its rows. */
export const COLUMNS = StyleSheet.create({
  mint: { width: 62 },
  item: { flex: 1, paddingRight: 8 },
  rating: { textAlign: 'right' },
});
