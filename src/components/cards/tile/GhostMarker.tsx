import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';

interface Props {
  icon: number;
  color: ColorValue;
  backgroundColor: ColorValue;
  /** Width of the tile. */
  width: number;
  style?: StyleProp<ViewStyle>;
}

const SIZE = 40;

/** The round icon on an older card that the user doesn't own. */
export function GhostMarker({ icon, color, backgroundColor, width, style }: Props) {
  const size = Math.min(SIZE, width * 0.36);
  return (
    <View style={[styles.circle, { width: size, height: size, backgroundColor }, style]}>
      <PlatformImage source={icon} tintColor={color} style={styles.icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  icon: { width: '60%', height: '60%', opacity: 0.5 },
});
