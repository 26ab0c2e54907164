import blockchainBadge from '@assets/images/icons/blockchainCheck_icon.png';
import removeBadge from '@assets/images/icons/close_icon.png';
import marketBadge from '@assets/images/icons/market_icon.png';
import rosterBadge from '@assets/images/icons/play_icon_blank.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

/** What a badge on a card can say. Callers put several in this order. */
export const BADGE_ICONS = {
  /** Listed on the market. */
  marketBadge,
  /** An Ethereum token. */
  blockchainBadge,
  /** On a roster. */
  rosterBadge,
  /** In the trade offer being built; a tap takes it out again. */
  removeBadge,
} as const;

interface Props {
  badges?: readonly number[];
  /** Each one's, twice its icon's. */
  size?: number;
}

/** A column along the left edge of a tile or a face. */
export function CardBadges({ badges = [], size = 24 }: Props) {
  if (badges.length === 0) return null;
  return (
    <View style={styles.column}>
      {badges.map((badge) => (
        <View key={badge} style={[styles.badge, { width: size, height: size }]}>
          <PlatformImage
            source={badge}
            tintColor={colors.white}
            contentFit="contain"
            style={{ width: size / 2, height: size / 2 }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', left: 4, top: '2%', alignItems: 'flex-start', zIndex: 10 },
  badge: {
    marginBottom: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.darkGreen,
  },
});
