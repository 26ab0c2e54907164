/*
 * Shows one side of the match as a row with avatar, rating and cards. The roster supplies pictures
 * and ids, and `health` supplies the state of each card under the same id, so a new `health`
 * object is enough to update the row.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MatchCard } from '@/components/match/MatchCard';
import { SideAvatar } from '@/components/match/SideAvatar';
import { SideRow } from '@/components/match/SideRow';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import type { TutorialRosterCard } from '../gameAssets';

interface Props {
  /** Absent for Nuvra's own roster. */
  userId?: number;
  rating: number;
  /**
   * Used for both the stripe at the left edge and the highlight of the cards.
   */
  color: string;
  cards: TutorialRosterCard[];
  /**
   * Keyed by card id. A card without an entry gets an empty condition, as before the first message
   * of the replay.
   */
  health: CardsHealth;
}

export function MatchSide({ userId, rating, color, cards, health }: Props) {
  const { width } = useWindowDimensions();
  // The divisor is fixed at five cards, whatever the length of `cards`. At a width of 390 this
  // gives (390 - 185) / 5 = 41 points, and rounding down keeps the five from outgrowing their
  // share.
  const cardWidth = Math.floor((width - 185) / 5);
  return (
    <SideRow
      avatar={<SideAvatar side={{ id: userId }} />}
      rating={rating}
      level={0}
      style={[styles.side, { borderColor: color }]}
    >
      <View style={styles.cards}>
        {cards.map(({ id, card: image }) => (
          <MatchCard
            key={id}
            width={cardWidth}
            condition={health[id] ?? {}}
            highlightColor={color}
            healthBgColor={colors.darkermorePurple}
          >
            <PlatformImage
              source={image}
              contentFit="contain"
              style={{ width: cardWidth, height: cardWidth / 0.673 }}
            />
          </MatchCard>
        ))}
      </View>
    </SideRow>
  );
}

const styles = StyleSheet.create({
  side: {
    padding: space.s,
    borderLeftWidth: 8,
    borderRadius: corner.inner,
    backgroundColor: colors.darkPurple,
  },
  cards: { flexDirection: 'row', gap: space.xs },
});
