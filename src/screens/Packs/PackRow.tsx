import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { colors } from '@/theme/colors';

interface Props {
  /** The pack's name, by which the whole row is known to screen readers. */
  name: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The card on which a pack lies in the store's list and in the user's own. */
export function PackRow({ name, onPress, style, children }: Props) {
  return (
    <DebouncedButton accessibilityLabel={name} onPress={onPress} style={[styles.row, style]}>
      {children}
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 20,
    marginBottom: 12,
    padding: 12,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.darkPurple,
  },
});
