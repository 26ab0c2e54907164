import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  /** Values of `BADGE_ICONS`. */
  badges?: readonly number[];
  /** Width of the tile. */
  width: number;
}

const SIZE = 24;

export function CardBadges({ badges = [], width }: Props) {
  const size = Math.min(SIZE, width * 0.2);
  return badges.map((badge) => (
    <View key={badge} style={[styles.badge, { width: size, height: size }]}>
      <PlatformImage
        source={badge}
        tintColor={colors.white}
        contentFit="contain"
        style={{ width: size / 2, height: size / 2 }}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  badge: {
    marginBottom: 4,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkGreen,
  },
});
