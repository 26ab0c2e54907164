import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** Shows both sides of a trade, one above the other. They fill the available height, and scroll if it is too small. */
export const TradeTable = ({ children }: { children: ReactNode }) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.table}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ table: { flexGrow: 1 } });
