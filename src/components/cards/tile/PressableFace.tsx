import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { SelectionMark } from '../SelectionMark';
import { imageRole } from './imageRole';

interface Props {
  /** Label for screen readers. Omit it if the content has its own. */
  label?: string;
  onPress?: () => void;
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function PressableFace({ label, onPress, isSelected = false, style, children }: Props) {
  const content = (
    <>
      {children}
      {isSelected && <SelectionMark />}
    </>
  );
  return onPress ? (
    <DebouncedButton
      shortCooldown
      accessibilityLabel={label}
      accessibilityState={{ selected: isSelected }}
      onPress={onPress}
      style={style}
    >
      {content}
    </DebouncedButton>
  ) : (
    <View {...imageRole(label)} style={style}>
      {content}
    </View>
  );
}
