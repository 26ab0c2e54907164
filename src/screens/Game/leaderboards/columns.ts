import { StyleSheet } from 'react-native';

/** Of a board's figures: headings and rows share them. */
export const columns = StyleSheet.create({
  count: { width: 26, textAlign: 'right' },
  score: { width: 40, textAlign: 'right' },
});
