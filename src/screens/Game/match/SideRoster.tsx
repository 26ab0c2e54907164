import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { RosterCardsRow } from '@/components/match/RosterCardsRow';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import type { CardTemplate, GameSide } from '@/data/records';
import type { CardsHealth, StageData } from '@/routes/game';
import { space } from '@/theme/scale';
import { SideAvatar } from './SideAvatar';

interface Props {
  side: GameSide;
  color: string;
  stageData?: StageData;
  cardTemplates?: readonly CardTemplate[];
  cardsHealth?: CardsHealth;
  healthBgColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** What stands beside the cards takes this much of the screen's width. */
const BESIDE = 160;

/** Who plays a side, with which cards, and how these fare. */
export function SideRoster({
  side,
  color,
  stageData,
  cardTemplates,
  cardsHealth,
  healthBgColor,
  style,
}: Props) {
  const { width } = useWindowDimensions();
  const { rating, level, cards = [] } = side.roster;
  return (
    <View style={[styles.row, style]}>
      <View style={styles.player}>
        <RosterLevelNotches rating={rating} rosterLevel={level} size={21} />
        <View style={styles.rating}>
          <SideAvatar side={side} stageData={stageData} />
          <RosterRatingBadge rating={rating} rosterLevel={level} />
        </View>
      </View>
      <RosterCardsRow
        cards={cards}
        cardTemplates={cardTemplates}
        width={width - BESIDE}
        spacing={space.xs}
        isPVE={side.id === undefined}
        showHealth
        cardsHealth={cardsHealth}
        highlightColor={color}
        healthBgColor={healthBgColor}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  player: { alignItems: 'center', gap: space.xs },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
