import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import type { BadgeEntries } from './badges';

interface Props {
  badge: BadgeEntries;
  size: number;
  /** For a screen with a single badge: uses the large image, and never makes it faint. */
  isLarge?: boolean;
}

export function BadgeIcon({ badge, size, isLarge = false }: Props) {
  const [{ id, name, icon }] = badge;
  return (
    <View style={{ width: size, height: size }}>
      <PlatformImage
        source={imageSource(icon, !isLarge)}
        contentFit="contain"
        accessibilityLabel={name}
        style={[styles.image, id === undefined && !isLarge && styles.missing]}
      />
      {badge.length > 1 && (
        <View style={[styles.count, isLarge && styles.largeCount]}>
          <PrintedText style={[styles.times, isLarge && styles.largeTimes]}>{`x${badge.length}`}</PrintedText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  image: { width: '100%', height: '100%' },
  missing: { opacity: 0.2 },
  count: {
    position: 'absolute',
    right: -space.xs,
    bottom: 0,
    paddingHorizontal: 5,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
  largeCount: { right: 0, bottom: '45%', paddingHorizontal: space.s },
  times: { fontFamily: 'Russo One', fontSize: 10, lineHeight: 14, color: colors.white },
  largeTimes: { fontSize: 16, lineHeight: 24 },
});
