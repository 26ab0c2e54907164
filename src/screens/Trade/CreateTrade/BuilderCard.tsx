import { useState } from 'react';
import { BADGE_ICONS } from '@/components/cards/badges';
import { Loader } from '@/components/ui/Loader';
import { useAppDispatch } from '@/core/store';
import { type KnownCard, knownCard, useCard, useHasCard } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import type { CardImpactProps } from '../score/CardImpact';
import { TradedCard } from '../table/TradedCard';
import type { Room } from '../table/TradeSide';
import { LostCard } from './LostCard';
import { toggleCard } from './toggleCard';

interface Props extends CardImpactProps {
  cardId: number;
  room: Room;
}

const isWhole = (card: KnownCard | undefined): card is Card => card?.uuid !== undefined;

/** A card of the offer. A press takes it out again. */
export function BuilderCard({ cardId, room, ...impact }: Props) {
  const dispatch = useAppDispatch();
  const { data, error, isFetching, refetch } = useCard(cardId);
  // The picker has just shown it.
  const [known] = useState(() => knownCard(cardId));
  const card = data ?? known;
  const remove = () => dispatch(toggleCard({ cardId, direction: impact.direction }));

  // Whoever gives it may have given it to somebody else meanwhile, or have none any more.
  const isGone = useHasCard(cardId, impact.ownerUserId, card?.cardTemplateId) === false;

  if (isWhole(card) && !isGone) {
    return (
      <TradedCard {...impact} card={card} room={room} badges={[BADGE_ICONS.removeBadge]} onPress={remove} />
    );
  }
  if (!isGone && (!error || isFetching)) return <Loader />;
  return (
    <LostCard
      {...{ cardId, room }}
      setImpact={impact.setImpact}
      onRetry={isGone ? undefined : refetch}
      onRemove={remove}
    />
  );
}
