import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Panel } from '@/components/ui/Panel';
import { space } from '@/theme/scale';

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The panel on which a pack lies in the store's list and in the user's own. */
export function PackRow({ onPress, style, children }: Props) {
  return (
    <DebouncedButton onPress={onPress} style={[styles.place, style]}>
      <Panel style={styles.row}>{children}</Panel>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  place: { marginHorizontal: space.page, marginBottom: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, padding: space.m, overflow: 'hidden' },
});
