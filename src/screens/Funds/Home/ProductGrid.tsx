/*
 * Lays out tiles in rows that wrap, with a gap of `space.m` that the tiles subtract from their own
 * width; a `style` from the caller is overridden.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { space } from '@/theme/scale';

export const ProductGrid = (props: ViewProps) => <View {...props} style={styles.grid} />;

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m } });
