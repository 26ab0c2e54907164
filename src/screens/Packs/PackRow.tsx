import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { space } from '@/theme/scale';

interface Props {
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function PackRow({ onPress, disabled, style, children }: Props) {
  return (
    <Panel onPress={onPress} disabled={disabled} style={[styles.row, style]}>
      {children}
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.l, marginHorizontal: space.page, marginBottom: space.m },
});
