import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';

interface Props {
  /** What the face shows, for screen readers. */
  label: string;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Touchable only when a touch does something. */
export function PressableFace({ label, onPress, style, children }: Props) {
  return onPress ? (
    <DebouncedButton accessibilityLabel={label} onPress={onPress} style={style}>
      {children}
    </DebouncedButton>
  ) : (
    <View style={style}>{children}</View>
  );
}
