import Card, { type CardProps } from '@/components/cards/Card';
import { mintOf } from '@/components/cards/faces/texts';
import { cardHeight } from '@/components/cards/seasons';
import { useCardTemplates } from '@/data/queryHooks';
import type { TradeCard } from '@/data/records';
import { CardImpact, type CardImpactProps } from '../score/CardImpact';
import { TradedItem } from './TradedItem';
import type { Room } from './TradeSide';

interface Props extends CardImpactProps, Pick<CardProps, 'badges' | 'onPress'> {
  card: TradeCard;
  room: Room;
  /** It has changed hands, or will not. */
  hasEnded?: boolean;
}

/** A card of a trade, and what it does to both scores. */
export function TradedCard({ card, room, badges, onPress, hasEnded = false, ...impact }: Props) {
  const cardTemplateId = card.cardTemplateId ?? card.cardTemplate?.id ?? 0;
  const { data: [template] = [] } = useCardTemplates([cardTemplateId]);
  const cardTemplate = template ?? card.cardTemplate;
  const shown = { ...card, cardTemplateId, cardTemplate };
  const width = Math.floor(Math.min(room.width, room.height / cardHeight(cardTemplate, 1)));
  return (
    <TradedItem
      picture={<Card card={shown} width={width} imageSize="large" badges={badges} onPress={onPress} />}
      season={cardTemplate?.properties.season}
      mint={mintOf(shown)}
    >
      {!hasEnded && <CardImpact {...impact} card={shown} />}
    </TradedItem>
  );
}
