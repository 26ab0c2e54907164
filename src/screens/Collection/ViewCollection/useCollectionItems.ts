import {
  type OwnedIds,
  useCardTemplatesForCollection,
  useStickerTemplatesForCollection,
  useUserOwnedCardIdsForCollection,
  useUserOwnedStickerIdsForCollection,
} from '@/data/queryHooks';
import type { StickerTemplate } from '@/data/records';

interface Asked {
  collectionId: number;
  userId: number | undefined;
  /** The other party of the trade that items are being picked for. */
  otherUserId?: number;
  /** Trades are made of cards, so their pickers don't wait for stickers. */
  isTrade: boolean;
}

const NONE: StickerTemplate[] = [];
const NOTHING: OwnedIds = {};

export type CollectionItems = NonNullable<ReturnType<typeof useCollectionItems>['items']>;

/** What a collection consists of, and who owns what of it. */
export function useCollectionItems({ collectionId, userId, otherUserId, isTrade }: Asked) {
  const cards = useCardTemplatesForCollection(collectionId);
  const stickers = useStickerTemplatesForCollection(collectionId);
  const ownedCards = useUserOwnedCardIdsForCollection(userId, collectionId);
  const ownedStickers = useUserOwnedStickerIdsForCollection(userId, collectionId);
  const otherCards = useUserOwnedCardIdsForCollection(otherUserId, collectionId);

  // Made of the data alone, so that a reload that brings nothing new leaves the grid as it is.
  const { data: cardTemplates } = cards;
  const { data: ownedCardIds } = ownedCards;
  const { data: otherOwnedCardIds } = otherCards;
  const stickerTemplates = isTrade ? NONE : stickers.data;
  const ownedStickerIds = isTrade ? NOTHING : ownedStickers.data;
  const isOtherKnown = otherUserId === undefined || otherOwnedCardIds !== undefined;

  const items =
    cardTemplates && stickerTemplates && ownedCardIds && ownedStickerIds && isOtherKnown
      ? { cardTemplates, stickerTemplates, ownedCardIds, ownedStickerIds, otherOwnedCardIds }
      : undefined;

  const owned = otherUserId === undefined ? [ownedCards] : [ownedCards, otherCards];
  const needed = [cards, ...owned, ...(isTrade ? [] : [stickers, ownedStickers])];
  return {
    /** Absent until all is known: before that nothing counts as missing. */
    items,
    hasFailed: needed.some(({ error, isFetching }) => error && !isFetching),
    isFetching: owned.some(({ isFetching }) => isFetching),
    /** Asks again who owns what, and for what has failed. */
    refetch: () => {
      for (const query of [...owned, ...needed.filter(({ error }) => error)]) void query.refetch();
    },
  };
}
