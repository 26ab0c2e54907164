import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { DebouncedButton } from './DebouncedButton';

type ButtonProps = ComponentProps<typeof DebouncedButton>;

interface Props extends Pick<ButtonProps, 'accessibilityLabel' | 'busy' | 'disabled' | 'style' | 'children'> {
  /** Turns the panel into a button. Its children are then side by side, often with a `Chevron` at the end. */
  onPress?: () => void;
}

export function Panel({ onPress, busy, disabled, style, ...rest }: Props) {
  if (!onPress) return <View {...rest} style={[styles.panel, style]} />;
  return (
    <DebouncedButton
      {...rest}
      busy={busy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.panel, styles.row, style]}
    />
  );
}

const styles = StyleSheet.create({
  panel: { padding: space.l, borderRadius: corner.card, backgroundColor: colors.midPurple },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    // Clips images to the rounded corners.
    overflow: 'hidden',
  },
});
