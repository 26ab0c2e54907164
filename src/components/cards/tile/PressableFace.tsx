import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { SelectionMark } from '../SelectionMark';
import { named } from './named';

interface Props {
  /** What the face shows, for screen readers; absent where what lies in it tells. */
  label?: string;
  onPress?: () => void;
  /** Chosen among others. */
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Touchable only when a touch does something. */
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
    <View {...named(label)} style={style}>
      {content}
    </View>
  );
}
