import backIcon from '@assets/images/icons/back_circle.png';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { goesBack } from '@/platform/burst';
import { t } from '@/translations/t';
import { PlatformImage } from './PlatformImage';

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function BackCircle({ onPress, style }: Props) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('label_back', 'Back')}
      hitSlop={8}
      onPress={(event) => goesBack(event) && onPress()}
      style={style}
    >
      <PlatformImage source={backIcon} contentFit="contain" style={styles.icon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ icon: { width: 40, height: 40 } });
