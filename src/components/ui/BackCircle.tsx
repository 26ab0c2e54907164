import backIcon from '@assets/images/icons/back_circle.png';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { t } from '@/translations/t';
import { DebouncedButton } from './DebouncedButton';
import { PlatformImage } from './PlatformImage';

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function BackCircle({ onPress, style }: Props) {
  return (
    <DebouncedButton accessibilityLabel={t('label_back', 'Back')} hitSlop={8} onPress={onPress} style={style}>
      <PlatformImage source={backIcon} contentFit="contain" style={styles.icon} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({ icon: { width: 40, height: 40 } });
