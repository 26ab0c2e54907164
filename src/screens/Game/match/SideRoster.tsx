import { type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { RosterCardsRow } from '@/components/match/RosterCardsRow';
import { SideAvatar } from '@/components/match/SideAvatar';
import { SideRow } from '@/components/match/SideRow';
import type { CardTemplate, GameSide } from '@/data/records';
import type { CardsHealth, StageData } from '@/routes/game';
import { space } from '@/theme/scale';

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
        width={width - BESIDE}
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
