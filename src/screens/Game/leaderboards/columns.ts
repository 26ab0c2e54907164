/*
 * Right-aligned number columns, whose minimum widths keep short values lined up.
 */
import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';

export const columns = StyleSheet.create({
  count: { minWidth: 26, paddingLeft: space.xs, textAlign: 'right' },
  score: { minWidth: 44, paddingLeft: space.xs, textAlign: 'right' },
});
