import { useUserOwnedCardIdsForTemplates } from '../collections/hooks';
import { useCard } from './hooks';

/**
 * Whether a user has a card; undefined until that is certain. Its record tells if it names an owner. Where it doesn't,
 * and for a card that no longer exists, the ids of the user's cards of its template tell.
 */
export function useHasCard(
  cardId: number,
  userId: number | undefined,
  /** As a list knows it. */
  cardTemplateId: number | undefined,
): boolean | undefined {
  const { data, error, isFetching } = useCard(cardId);
  const owner = error ? undefined : data?.userId;
  const isToldByIds = Boolean(cardTemplateId && (data || error) && owner === undefined);
  const ids = useUserOwnedCardIdsForTemplates(isToldByIds ? userId : undefined, [cardTemplateId ?? 0]);
  // What was read before the card came to the user tells of its former owner.
  if (!userId || !cardTemplateId || isFetching || ids.isFetching) return undefined;
  if (owner !== undefined) return owner === userId;
  return ids.error || !ids.data ? undefined : ids.data[cardTemplateId]?.includes(cardId) === true;
}
