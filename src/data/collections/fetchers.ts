import { fetchData } from '../fetchData';
import { formatSeasonsParam } from '../format/seasons';
import type { Collection, OwnedCardIds, OwnedStickerIds, UserCollection } from '../records';
import { recordsOf } from '../recordsOf';

export interface CollectionsParams {
  categoryId: number;
  userId: number;
  /** If absent, collections of all seasons. */
  seasons?: readonly string[];
}

const queryOf = ({ categoryId, seasons }: CollectionsParams) => ({
  categoryId,
  seasons: formatSeasonsParam(seasons),
});

export const fetchCollections = async (jwt: string, params: CollectionsParams) =>
  recordsOf(
    await fetchData<Collection[]>(jwt, 'collections', {
      query: { ...queryOf(params), userId: params.userId },
    }),
  );

export const fetchUserCollections = async (jwt: string, params: CollectionsParams) =>
  recordsOf(
    await fetchData<UserCollection[]>(jwt, `collections/users/${params.userId}/user-summary`, {
      query: queryOf(params),
    }),
  );

/** Ids of a user's items, by the id of their template. */
export type OwnedIds = Record<number, number[] | undefined>;

export async function fetchUserCardIds(
  jwt: string,
  userId: number,
  { collectionId, cardTemplateIds }: { collectionId?: number; cardTemplateIds?: readonly number[] },
): Promise<OwnedIds> {
  const query = { collectionId, cardTemplateIds: cardTemplateIds?.join(',') };
  const owned = await fetchData<OwnedCardIds[]>(jwt, `collections/users/${userId}/cardids`, { query });
  return Object.fromEntries(recordsOf(owned).map(({ cardTemplateId, cardIds }) => [cardTemplateId, cardIds]));
}

export async function fetchUserStickerIds(
  jwt: string,
  userId: number,
  { collectionId, stickerTemplateIds }: { collectionId?: number; stickerTemplateIds?: readonly number[] },
): Promise<OwnedIds> {
  const query = { collectionId, stickerTemplateIds: stickerTemplateIds?.join(',') };
  const owned = await fetchData<OwnedStickerIds[]>(jwt, `collections/users/${userId}/stickerids`, { query });
  return Object.fromEntries(
    recordsOf(owned).map(({ stickerTemplateId, stickerIds }) => [stickerTemplateId, stickerIds]),
  );
}
