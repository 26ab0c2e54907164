import Card, { type CardProps } from '@/components/cards/Card';
import { mintOf } from '@/components/cards/faces/texts';
import { cardHeight } from '@/components/cards/seasons';
import { useCardTemplates } from '@/data/queryHooks';
import type { TradeCard } from '@/data/records';
import { CardImpact, type CardImpactProps } from '../score/CardImpact';
import { TradedItem } from './TradedItem';
import type { MaxSize } from './TradeSide';

interface Props extends CardImpactProps, Pick<CardProps, 'badges' | 'onPress'> {
  card: TradeCard;
  maxSize: MaxSize;
  hasEnded?: boolean;
}

export function TradedCard({ card, maxSize, badges, onPress, hasEnded = false, ...impact }: Props) {
  const cardTemplateId = card.cardTemplateId ?? card.cardTemplate?.id ?? 0;
  const { data: [template] = [] } = useCardTemplates([cardTemplateId]);
  const cardTemplate = template ?? card.cardTemplate;
  const shown = { ...card, cardTemplateId, cardTemplate };
  const width = Math.floor(Math.min(maxSize.width, maxSize.height / cardHeight(cardTemplate, 1)));
  return (
    <TradedItem
      image={<Card card={shown} width={width} imageSize="large" badges={badges} onPress={onPress} />}
      season={cardTemplate?.properties.season}
      mint={mintOf(shown)}
    >
      {!hasEnded && <CardImpact {...impact} card={shown} />}
    </TradedItem>
  );
}
