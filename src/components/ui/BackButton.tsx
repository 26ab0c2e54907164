import type { ReactNode } from 'react';
import { type Insets, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { acceptBackPress } from '@/platform/repeatedTaps';
import { t } from '@/translations/t';

interface Props {
  accessibilityLabel?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  hitSlop?: Insets | number;
  children: ReactNode;
}

/**
 * For screens that show their own back button instead of a top bar. Users can tap it quickly to go back several
 * screens, but a double tap counts only once.
 */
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
