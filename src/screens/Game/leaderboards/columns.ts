import { StyleSheet } from 'react-native';
import { space } from '@/theme/scale';

/** Of a board's figures: headings and rows share them. Thousands take the room that they need. */
export const columns = StyleSheet.create({
  count: { minWidth: 26, paddingLeft: space.xs, textAlign: 'right' },
  score: { minWidth: 44, paddingLeft: space.xs, textAlign: 'right' },
});
