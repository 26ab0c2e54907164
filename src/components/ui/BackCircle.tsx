import backIcon from '@assets/images/icons/back_circle.png';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { BackButton } from './BackButton';
import { PlatformImage } from './PlatformImage';

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function BackCircle({ onPress, style }: Props) {
  return (
    <BackButton hitSlop={8} onPress={onPress} style={style}>
      <PlatformImage source={backIcon} contentFit="contain" style={styles.icon} />
    </BackButton>
  );
}

const styles = StyleSheet.create({ icon: { width: 40, height: 40 } });
