import { useUserOwnedCardIdsForTemplates } from '../collections/hooks';
import { useCard } from './hooks';

/**
 * Whether a user owns a card, or undefined until that is certain. If the card's record doesn't name the owner, or can't
 * be loaded, this looks for the card's id among the user's copies.
 */
export function useHasCard(
  cardId: number,
  userId: number | undefined,
  /** Used to look up the user's copies. If the card can't be loaded, pass the id from a cached list. */
  cardTemplateId: number | undefined,
): boolean | undefined {
  const { data, error, isFetching } = useCard(cardId);
  const owner = error ? undefined : data?.userId;
  const needsOwnedIds = Boolean(cardTemplateId && (data || error) && owner === undefined);
  const ids = useUserOwnedCardIdsForTemplates(needsOwnedIds ? userId : undefined, [cardTemplateId ?? 0]);
  // Cached data may be from before the card changed hands, so wait for the refetch.
  if (!userId || !cardTemplateId || isFetching || ids.isFetching) return undefined;
  if (owner !== undefined) return owner === userId;
  return ids.error || !ids.data ? undefined : ids.data[cardTemplateId]?.includes(cardId) === true;
}
