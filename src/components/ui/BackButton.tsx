import type { ReactNode } from 'react';
import { type Insets, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { acceptBackPress } from '@/platform/repeatedTaps';
import { t } from '@/translations/t';

interface Props {
  /** By default "Back". */
  accessibilityLabel?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  hitSlop?: Insets | number;
  /** The arrow, or the cross. */
  children: ReactNode;
}

/** A way back that a screen draws itself. Quick steps back all count, a double tap as one of them. */
export function BackButton({ onPress, ...rest }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('label_back', 'Back')}
      onPress={(event) => acceptBackPress(event) && onPress()}
      {...rest}
    />
  );
}
