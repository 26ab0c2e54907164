import { useState } from 'react';
import { BADGE_ICONS } from '@/components/cards/badges';
import { Loader } from '@/components/ui/Loader';
import { useAppDispatch } from '@/core/store';
import { type KnownCard, knownCard, useCard, useHasCard } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import type { CardImpactProps } from '../score/CardImpact';
import { TradedCard } from '../table/TradedCard';
import type { MaxSize } from '../table/TradeSide';
import { toggleCard } from './toggleCard';
import { UnavailableCard } from './UnavailableCard';

interface Props extends CardImpactProps {
  cardId: number;
  maxSize: MaxSize;
}

const isComplete = (card: KnownCard | undefined): card is Card => card?.uuid !== undefined;

export function BuilderCard({ cardId, maxSize, ...impact }: Props) {
  const dispatch = useAppDispatch();
  const { data, error, isFetching, refetch } = useCard(cardId);
  // The user has just picked this card from a list, so its record may already be cached.
  const [known] = useState(() => knownCard(cardId));
  const card = data ?? known;
  const remove = () => dispatch(toggleCard({ cardId, direction: impact.direction }));

  // The owner may have sold the card or traded it away since it was added to the offer.
  const isGone = useHasCard(cardId, impact.ownerUserId, card?.cardTemplateId) === false;

  if (isComplete(card) && !isGone) {
    return (
      <TradedCard
        {...impact}
        card={card}
        maxSize={maxSize}
        badges={[BADGE_ICONS.removeBadge]}
        onPress={remove}
      />
    );
  }
  if (!isGone && (!error || isFetching)) return <Loader />;
  return (
    <UnavailableCard
      {...{ cardId, maxSize }}
      setImpact={impact.setImpact}
      onRetry={isGone ? undefined : refetch}
      onRemove={remove}
    />
  );
}
