import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** Both sides of a trade under each other, as high as the screen allows; where that is too low, they scroll. */
export const TradeTable = ({ children }: { children: ReactNode }) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.table}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ table: { flexGrow: 1 } });
