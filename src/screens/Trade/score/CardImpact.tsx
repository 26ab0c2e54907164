import { useEffect, useEffectEvent } from 'react';
import { useOwnedCardsForTemplate } from '@/data/queryHooks';
import type { ShownCard } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { NewOwnerMessage } from '../table/NewOwnerMessage';
import { getScoreChange } from './getScoreChange';
import { ImpactFigures } from './ImpactFigures';
import { giverScoreChange, receiverScoreChange } from './scoreChange';
import type { SetImpact } from './useDelta';

export interface CardImpactProps {
  direction: TradeDirection;
  ownerUserId: number;
  /** The user who gets the card. */
  otherUserId: number;
  /** Called with the changes of both users' scores, and again whenever they change. */
  setImpact?: SetImpact;
}

interface Props extends CardImpactProps {
  card: ShownCard;
}

export function CardImpact({ card, direction, ownerUserId, otherUserId, setImpact }: Props) {
  const { cardTemplateId } = card;
  const ownersCopies = useOwnedCardsForTemplate(ownerUserId, cardTemplateId);
  // Only fresh data can show that the owner no longer has the card: an older list may be from before they got it.
  const isFresh = !ownersCopies.isFetching && !ownersCopies.error;
  const isGone = isFresh && ownersCopies.data?.every(({ id }) => id !== card.id) === true;
  const giverChange = getScoreChange(ownersCopies, (copies) => giverScoreChange(card, copies));
  const receiverChange = getScoreChange(useOwnedCardsForTemplate(otherUserId, cardTemplateId), (copies) =>
    receiverScoreChange(card, copies),
  );
  const [yours, theirs] = direction === 'in' ? [receiverChange, giverChange] : [giverChange, receiverChange];

  const isUnknown = isGone || yours === 'unknown' || theirs === 'unknown';
  const known = isUnknown || !yours || !theirs ? undefined : { yours: yours.change, theirs: theirs.change };
  const report = useEffectEvent(() => setImpact?.({ id: card.id, impact: isUnknown ? 'unknown' : known }));
  useEffect(() => report(), [card.id, isUnknown, known?.yours, known?.theirs]);

  if (isGone) return <NewOwnerMessage />;
  return (
    <ImpactFigures
      yours={yours}
      theirs={theirs}
      theirLabel="THEIR SCORE CHANGE"
      theirLabelTranslationKey="label_theirScoreChange"
    />
  );
}
