import plus from '@assets/images/icons/plus_circle_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** On a card of the older seasons that the user doesn't own. */
export function GhostMarker() {
  return (
    <View style={styles.circle}>
      <PlatformImage source={plus} tintColor={colors.inactive} style={styles.icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: 8,
    left: 8,
    zIndex: 1,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkermorePurple,
  },
  icon: { width: 24, height: 24, opacity: 0.5 },
});
