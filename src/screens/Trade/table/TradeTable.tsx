import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

export const TradeTable = ({ children }: { children: ReactNode }) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.table}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ table: { flexGrow: 1 } });
