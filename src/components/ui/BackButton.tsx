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

/** For screens that show their own back button instead of a top bar. A double tap goes back only once. */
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
