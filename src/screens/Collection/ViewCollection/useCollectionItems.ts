import {
  type OwnedIds,
  useCardTemplatesForCollection,
  useStickerTemplatesForCollection,
  useUserOwnedCardIdsForCollection,
  useUserOwnedStickerIdsForCollection,
} from '@/data/queryHooks';
import type { StickerTemplate } from '@/data/records';

interface Params {
  collectionId: number;
  userId: number | undefined;
  /** While cards are being picked for a trade, the user who would get them. */
  otherUserId?: number;
  /** Whether cards are being picked for a trade. Stickers can't be picked, so the grid doesn't wait for them. */
  isTrade: boolean;
}

const NONE: StickerTemplate[] = [];
const NOTHING: OwnedIds = {};

export type CollectionItems = NonNullable<ReturnType<typeof useCollectionItems>['items']>;

export function useCollectionItems({ collectionId, userId, otherUserId, isTrade }: Params) {
  const cards = useCardTemplatesForCollection(collectionId);
  const stickers = useStickerTemplatesForCollection(collectionId);
  const ownedCards = useUserOwnedCardIdsForCollection(userId, collectionId);
  const ownedStickers = useUserOwnedStickerIdsForCollection(userId, collectionId);
  const otherCards = useUserOwnedCardIdsForCollection(otherUserId, collectionId);

  // Only depend on the queries' data, so that the grid doesn't rebuild its rows if a refetch brings nothing new.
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

  const owned = [
    ownedCards,
    ...(isTrade ? [] : [ownedStickers]),
    ...(otherUserId === undefined ? [] : [otherCards]),
  ];
  const needed = [cards, ...owned, ...(isTrade ? [] : [stickers])];
  return {
    /** Absent until everything has loaded. Otherwise, owned cards would be marked as missing at first. */
    items,
    hasFailed: needed.some(({ error, isFetching }) => error && !isFetching),
    isFetching: owned.some(({ isFetching }) => isFetching),
    refetch: () => {
      for (const query of [...owned, ...needed.filter(({ error }) => error)]) void query.refetch();
    },
  };
}
