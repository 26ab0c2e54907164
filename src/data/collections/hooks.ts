import { CACHE_TIMES } from '../cacheTimes';
import { userCardsKey, userStickersKey } from '../cards/hooks';
import { useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS } from '../userItems';
import {
  type CollectionsParams,
  fetchCollections,
  fetchUserCardIds,
  fetchUserCollections,
  fetchUserStickerIds,
} from './fetchers';
import { type CollectionGroup, groupCollections } from './groups';

/** Leaves out all other fields, so that they don't become part of the query key. */
const requestOf = ({ categoryId, userId, seasons }: CollectionsParams): CollectionsParams => ({
  categoryId,
  userId,
  seasons,
});

export const collectionsKey = (...rest: [params?: CollectionsParams]) => ['collection', ...rest];

export function useCollections(params: CollectionsParams) {
  const request = requestOf(params);
  return useRequestWithJWT(
    collectionsKey(request),
    (jwt) => fetchCollections(jwt, request),
    CACHE_TIMES.collections,
  );
}

export function useCollection({ collectionId, ...params }: CollectionsParams & { collectionId: number }) {
  const request = requestOf(params);
  return useRequestWithJWT(collectionsKey(request), (jwt) => fetchCollections(jwt, request), {
    ...CACHE_TIMES.collections,
    select: (collections) => collections.find(({ id }) => id === collectionId),
  });
}

export const userCollectionsKey = (...rest: [params?: CollectionsParams]) => ['userCollection', ...rest];

export function useUserCollections(params: CollectionsParams) {
  const request = requestOf(params);
  return useRequestWithJWT(userCollectionsKey(request), (jwt) => fetchUserCollections(jwt, request), {
    meta: SHOWS_ITEMS,
  });
}

export function useUserCollection({ collectionId, ...params }: CollectionsParams & { collectionId: number }) {
  const request = requestOf(params);
  return useRequestWithJWT(userCollectionsKey(request), (jwt) => fetchUserCollections(jwt, request), {
    ...CACHE_TIMES.progress,
    meta: SHOWS_ITEMS,
    select: (summaries) => summaries.find(({ collection }) => collection?.id === collectionId),
  });
}

const NO_GROUPS: CollectionGroup[] = [];

export function useGroupedCollections(params: CollectionsParams) {
  const request = requestOf(params);
  const query = useRequestWithJWT(userCollectionsKey(request), (jwt) => fetchUserCollections(jwt, request), {
    meta: SHOWS_ITEMS,
    select: groupCollections,
  });
  return { ...query, data: query.data ?? NO_GROUPS };
}

/** `group` is undefined for the group without a name. */
export function useGroupedCollection({
  group,
  ...params
}: CollectionsParams & { group: string | undefined }) {
  const request = requestOf(params);
  return useRequestWithJWT(userCollectionsKey(request), (jwt) => fetchUserCollections(jwt, request), {
    // The Library's home screen has usually just loaded the same data, so don't refetch it.
    ...CACHE_TIMES.start,
    meta: SHOWS_ITEMS,
    select: (summaries) => groupCollections(summaries).find(({ key }) => key === group),
  });
}

export const userCardIdsForCollectionKey = (...rest: [userId?: number, collectionId?: number]) => [
  'fetchUserCardIdsForCollection',
  ...rest,
];

export const useUserOwnedCardIdsForCollection = (userId: number | undefined, collectionId: number) =>
  useRequestWithJWT(
    userCardIdsForCollectionKey(userId, collectionId),
    (jwt) => fetchUserCardIds(jwt, Number(userId), { collectionId }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, enabled: Boolean(userId) },
  );

export const userStickerIdsForCollectionKey = (...rest: [userId?: number, collectionId?: number]) => [
  'fetchUserStickerIdsForCollection',
  ...rest,
];

export const useUserOwnedStickerIdsForCollection = (userId: number | undefined, collectionId: number) =>
  useRequestWithJWT(
    userStickerIdsForCollectionKey(userId, collectionId),
    (jwt) => fetchUserStickerIds(jwt, Number(userId), { collectionId }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, enabled: Boolean(userId) },
  );

// The query keys below begin like those for the copies of a single template. 'ids' keeps them apart, because these
// queries cache ids instead of items.

export const useUserOwnedCardIdsForTemplates = (
  userId: number | undefined,
  cardTemplateIds: readonly number[],
) =>
  useRequestWithJWT(
    [...userCardsKey(userId), 'ids', ...cardTemplateIds],
    (jwt) => fetchUserCardIds(jwt, Number(userId), { cardTemplateIds }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, enabled: Boolean(userId) },
  );

export const useUserOwnedStickerIdsForTemplates = (
  userId: number | undefined,
  stickerTemplateIds: readonly number[],
) =>
  useRequestWithJWT(
    [...userStickersKey(userId), 'ids', ...stickerTemplateIds],
    (jwt) => fetchUserStickerIds(jwt, Number(userId), { stickerTemplateIds }),
    { ...CACHE_TIMES.progress, meta: SHOWS_ITEMS, enabled: Boolean(userId) },
  );
