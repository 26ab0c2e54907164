import { type ColorValue, StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';

interface Props {
  icon: number;
  color: ColorValue;
  backgroundColor: ColorValue;
}

/** The round sign on a card of the older seasons that the user doesn't own. */
export function GhostMarker({ icon, color, backgroundColor }: Props) {
  return (
    <View style={[styles.circle, { backgroundColor }]}>
      <PlatformImage source={icon} tintColor={color} style={styles.icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, opacity: 0.5 },
});
