/*
 * Shows a dashed placeholder with the logo and name of a role, and lays the card over it once the
 * slot is filled. The placeholder stays mounted underneath, so filling it doesn't move the layout.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { getRoleLogo } from '@/components/rosters/rating';
import { shrinkIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import type { TutorialRosterCard } from '../gameAssets';

interface Props {
  slot: TutorialRosterCard;
  /**
   * The card is mounted when this turns true, which is what starts its entrance. Turning it false
   * removes the card at once.
   */
  isFilled: boolean;
  /** Delay before the slot appears, in milliseconds. Once `isFilled` is true, the card appears after the same delay. */
  delay: number;
}

export function RoleSlot({ slot: { role, card }, isFilled, delay }: Props) {
  const { width } = useWindowDimensions();
  // The slot takes 24% of the window's width. The role's font size is a thirtieth of that width
  // but at most 13, so it is 12 at 360 points and stays at 13 from 390 on.
  return (
    <Animated.View style={[styles.slot, { width: width * 0.24 }, shrinkIn(300, delay)]}>
      <PlatformImage source={getRoleLogo(role)} contentFit="contain" style={styles.icon} />
      <PrintedText numberOfLines={1} style={[styles.role, { fontSize: Math.min(13, width / 30) }]}>
        {role}
      </PrintedText>
      {isFilled && (
        <Animated.View style={[styles.card, shrinkIn(300, delay)]}>
          <PlatformImage source={card} accessibilityLabel={role} contentFit="contain" style={styles.image} />
        </Animated.View>
      )}
    </Animated.View>
  );
}

/**
 * The card's four offsets of -1.5 have to match `borderWidth`, because absolute children are
 * placed inside the border. Change them together, or the dashes will show around the card.
 */
const styles = StyleSheet.create({
  slot: {
    aspectRatio: 0.673,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: corner.inner,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.transwhite20,
    backgroundColor: colors.midPurple50,
  },
  icon: { width: 36, height: 36 },
  role: { ...texts.figure, textTransform: 'uppercase' },
  // Covers the border of the slot too.
  card: { position: 'absolute', top: -1.5, right: -1.5, bottom: -1.5, left: -1.5 },
  image: { width: '100%', height: '100%' },
});
