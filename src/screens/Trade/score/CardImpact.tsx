import { useEffect, useEffectEvent } from 'react';
import { useOwnedCardsForTemplate } from '@/data/queryHooks';
import type { ShownCard } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { NewOwner } from '../table/NewOwner';
import { changeBy } from './changeBy';
import { ImpactFigures } from './ImpactFigures';
import { ownersChange, receiversChange } from './scoreChange';
import type { SetImpact } from './useDelta';

export interface CardImpactProps {
  direction: TradeDirection;
  /** Who gives the card. */
  ownerUserId: number;
  /** Who gets it. */
  otherUserId: number;
  /** Is told what the card does to both scores, and again when that changes. */
  setImpact?: SetImpact;
}

interface Props extends CardImpactProps {
  card: ShownCard;
}

/** What it does to both scores that a card changes hands. */
export function CardImpact({ card, direction, ownerUserId, otherUserId, setImpact }: Props) {
  const { cardTemplateId } = card;
  const ownersCopies = useOwnedCardsForTemplate(ownerUserId, cardTemplateId);
  // Sold, traded or crafted away since. What was read before the card came to its owner says nothing of it.
  const isFresh = !ownersCopies.isFetching && !ownersCopies.error;
  const isGone = isFresh && ownersCopies.data?.every(({ id }) => id !== card.id) === true;
  const owners = changeBy(ownersCopies, (copies) => ownersChange(card, copies));
  const receivers = changeBy(useOwnedCardsForTemplate(otherUserId, cardTemplateId), (copies) =>
    receiversChange(card, copies),
  );
  const [yours, theirs] = direction === 'in' ? [receivers, owners] : [owners, receivers];

  const isUnknown = isGone || yours === 'unknown' || theirs === 'unknown';
  const known = isUnknown || !yours || !theirs ? undefined : { yours: yours.change, theirs: theirs.change };
  const report = useEffectEvent(() => setImpact?.({ id: card.id, impact: isUnknown ? 'unknown' : known }));
  useEffect(() => report(), [card.id, isUnknown, known?.yours, known?.theirs]);

  if (isGone) return <NewOwner />;
  return (
    <ImpactFigures
      yours={yours}
      theirs={theirs}
      theirLabel="THEIR SCORE CHANGE"
      theirLabelTranslationKey="label_theirScoreChange"
    />
  );
}
