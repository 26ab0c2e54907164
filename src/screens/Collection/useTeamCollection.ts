import { together } from '@/components/ui/together';
import { useCardTemplatesForCollection, useUserOwnedCardIdsForCollection } from '@/data/queryHooks';
import { useCollectionProgress } from './useCollectionProgress';
import { useLibrary } from './useLibrary';

/** A team's cards, and what the signed-in user has of them. */
export function useTeamCollection(collectionId: number) {
  const library = useLibrary();
  const userCollection = useCollectionProgress({ ...library, collectionId });
  const cardTemplates = useCardTemplatesForCollection(collectionId);
  const ownedCardIds = useUserOwnedCardIdsForCollection(library.userId, collectionId);
  return together({ userCollection, cardTemplates, ownedCardIds });
}
