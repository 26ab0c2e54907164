/*
 * Shows a roster's rating in a circle with a ring around it. The level selects the ring's image,
 * while the rating selects its tint, so the two can change independently.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { PrintedText } from '@/theme/Text';
import { t } from '@/translations/t';
import { getRosterLevelBorder, getRosterOVRColor } from './rating';

interface Props {
  rating?: number;
  rosterLevel?: number;
  /** Diameter of the circle, without the ring around it. */
  size?: number;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Diameter of the ring, relative to the circle. */
const RING = 1.325;

/**
 * The ring is centered by a negative offset: with a size of 40, it is 53 wide and starts at -6.5,
 * both from the left and from the top. It is positioned absolutely, so it takes no space in the
 * layout and parents must leave room for it. Without a rating, the circle is empty, but screen
 * readers hear 0.
 */
export function RosterRatingBadge({ rating, rosterLevel, size = 40, fontSize = 18, style }: Props) {
  const ring = { width: size * RING, height: size * RING, left: (size * (1 - RING)) / 2 };
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${t('label_rating', 'Rating')} ${rating ?? 0}`}
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}
    >
      <PrintedText numberOfLines={1} style={[styles.rating, { fontSize }]}>
        {rating}
      </PrintedText>
      <PlatformImage
        source={getRosterLevelBorder(rosterLevel)}
        tintColor={getRosterOVRColor(rating)}
        style={[styles.ring, ring, { top: ring.left }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.midPurple50 },
  rating: { ...fontNumberBold(), color: colors.white },
  ring: { position: 'absolute' },
});
