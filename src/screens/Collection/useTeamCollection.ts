import { combineQueries } from '@/components/ui/combineQueries';
import { useCardTemplatesForCollection, useUserOwnedCardIdsForCollection } from '@/data/queryHooks';
import { useCollectionProgress } from './useCollectionProgress';
import { useLibraryParams } from './useLibraryParams';

export function useTeamCollection(collectionId: number) {
  const library = useLibraryParams();
  const userCollection = useCollectionProgress({ ...library, collectionId });
  const cardTemplates = useCardTemplatesForCollection(collectionId);
  const ownedCardIds = useUserOwnedCardIdsForCollection(library.userId, collectionId);
  return combineQueries({ userCollection, cardTemplates, ownedCardIds });
}
