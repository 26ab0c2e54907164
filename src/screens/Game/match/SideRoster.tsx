/*
 * Shows one side of a match as a row: the avatar, the roster's rating and level, and its cards.
 * The side's data is split between SideRow and RosterCardsRow, and the cards get whatever width
 * the window leaves them.
 */
import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { RosterCardsRow } from '@/components/match/RosterCardsRow';
import { SideAvatar } from '@/components/match/SideAvatar';
import { SideRow } from '@/components/match/SideRow';
import type { CardTemplate, GameSide } from '@/data/records';
import type { CardsHealth, StageData } from '@/routes/game';
import { space } from '@/theme/scale';

interface Props {
  /**
   * A side without an id is treated as a PVE opponent when its cards are drawn.
   */
  side: GameSide;
  color: string;
  stageData?: StageData;
  cardTemplates?: readonly CardTemplate[];
  cardsHealth?: CardsHealth;
  healthBgColor?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Taken off the window's width for everything beside the cards: a window 390 wide leaves them 230.
 */
const WIDTH_WITHOUT_CARDS = 160;

export function SideRoster({
  side,
  color,
  stageData,
  cardTemplates,
  cardsHealth,
  healthBgColor,
  style,
}: Props) {
  // The hook renders the row again when the window's size changes, so the cards are fitted anew.
  const { width } = useWindowDimensions();
  const { rating, level, cards } = side.roster;
  return (
    <SideRow
      avatar={<SideAvatar side={side} stageData={stageData} />}
      rating={rating}
      level={level}
      style={style}
    >
      <RosterCardsRow
        cards={cards}
        cardTemplates={cardTemplates}
        width={width - WIDTH_WITHOUT_CARDS}
        spacing={space.xs}
        isPVE={side.id === undefined}
        showHealth
        cardsHealth={cardsHealth}
        highlightColor={color}
        healthBgColor={healthBgColor}
      />
    </SideRow>
  );
}
