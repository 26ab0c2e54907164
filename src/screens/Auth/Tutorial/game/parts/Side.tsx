/*
 * Renders a match row for one roster, joining fixed card data with changing health by card id.
 * Nothing is stored here: the parent passes the whole `health` object, and each render looks up
 * the cards in it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MatchCard } from '@/components/match/MatchCard';
import { SideAvatar } from '@/components/match/SideAvatar';
import { SideRow } from '@/components/match/SideRow';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner, space } from '@/theme/scale';
import type { RosterPlace } from '../looks';

interface Props {
  /** The service's has none. */
  userId?: number;
  rating: number;
  color: string;
  cards: RosterPlace[];
  /**
   * Ids that aren't in `cards` are ignored, so one object can serve both sides of the match.
   */
  health: CardsHealth;
}

/** One side of the match, and how its cards fare. */
export function Side({ userId, rating, color, cards, health }: Props) {
  const { width } = useWindowDimensions();
  // The window's width less 185 points, split among five cards and rounded down: 27 points each at
  // a width of 320. More than five cards would need another divisor.
  const card = Math.floor((width - 185) / 5);
  return (
    <SideRow
      avatar={<SideAvatar side={{ id: userId }} />}
      rating={rating}
      level={0}
      style={[styles.side, { borderColor: color }]}
    >
      <View style={styles.cards}>
        {cards.map(({ id, card: picture }) => (
          <MatchCard
            key={id}
            width={card}
            condition={health[id] ?? {}}
            highlightColor={color}
            healthBgColor={colors.darkermorePurple}
          >
            <PlatformImage
              source={picture}
              contentFit="contain"
              style={{ width: card, height: card / 0.673 }}
            />
          </MatchCard>
        ))}
      </View>
    </SideRow>
  );
}

/**
 * Only the left border has a width, so the side's color appears as a stripe there and not as a
 * frame.
 */
const styles = StyleSheet.create({
  side: {
    padding: space.s,
    borderLeftWidth: 8,
    borderRadius: corner.inner,
    backgroundColor: colors.darkPurple,
  },
  cards: { flexDirection: 'row', gap: space.xs },
});
