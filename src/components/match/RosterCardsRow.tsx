import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import type { CardTemplate, Card as OwnedCard } from '@/data/records';
import type { CardsHealth } from '@/routes/game';
import { MatchCard } from './MatchCard';

interface Props {
  cards: readonly { card: OwnedCard }[];
  /** Templates of the cards. Tiles load the ones that are missing here. */
  cardTemplates?: readonly CardTemplate[];
  /** Width of the whole row. */
  width: number;
  spacing?: number;
  isPVE?: boolean;
  showHealth?: boolean;
  /** If undefined, there are no health bars. */
  cardsHealth?: CardsHealth;
  /** Color of the health bars. */
  highlightColor: string;
  healthBgColor?: string;
}

const COUNT = 5;

export function RosterCardsRow({
  cards,
  cardTemplates = [],
  width,
  spacing = 0,
  isPVE = false,
  showHealth = false,
  cardsHealth,
  ...bar
}: Props) {
  const tile = Math.floor((width - (COUNT - 1) * spacing) / COUNT);
  const conditions = showHealth ? cardsHealth : undefined;
  return (
    <View style={[styles.row, { width, gap: spacing }]}>
      {cards.map(({ card }) => (
        <MatchCard key={card.id} {...bar} width={tile} condition={conditions && (conditions[card.id] ?? {})}>
          <Card
            card={{ ...card, cardTemplate: cardTemplates.find(({ id }) => id === card.cardTemplateId) }}
            width={tile}
            imageSize={isPVE ? 'small' : 'large'}
          />
        </MatchCard>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'flex-end' } });
