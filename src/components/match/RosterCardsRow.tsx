import { StyleSheet, View } from 'react-native';
import Card from '@/components/cards/Card';
import type { CardTemplate, Card as OwnedCard } from '@/data/records';
import type { CardsHealth } from '@/routes/game';
import { MatchCard } from './MatchCard';

interface Props {
  cards: readonly { card: OwnedCard }[];
  /** Those that are missing the tiles load by themselves. */
  cardTemplates?: readonly CardTemplate[];
  /** Of the whole row. */
  width: number;
  spacing?: number;
  isPVE?: boolean;
  showHealth?: boolean;
  /** Absent as long as nothing is known: then there are no bars. */
  cardsHealth?: CardsHealth;
  /** Of the bars. */
  highlightColor: string;
  healthBgColor?: string;
}

const COUNT = 5;

/** A roster's cards in a match, with what is left of each. */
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
