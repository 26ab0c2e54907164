import { SECOND } from '@/platform/time';
import { CACHE_TIMES } from '../cacheTimes';
import { lastRead, useRequestWithJWT } from '../requests';
import {
  fetchCardTemplateForUuid,
  fetchCardTemplates,
  fetchCardTemplatesForCollection,
  fetchStickerTemplatesForCollection,
} from './fetchers';

export const cardTemplatesKey = (...ids: readonly number[]) => ['cardTemplates', ...ids];

/** By how much longer an answer that lacks a template holds each time: the service may never have that one. */
const PATIENCE = 10 * SECOND;

/**
 * The templates in the order of their ids; without any id nothing is asked for. Where one is missing, the next screen
 * asks again.
 */
export const useCardTemplates = (ids: readonly number[]) => {
  const key = cardTemplatesKey(...ids);
  return useRequestWithJWT(key, (jwt) => fetchCardTemplates(jwt, ids, lastRead(key)), {
    ...CACHE_TIMES.templates,
    staleTime: ({ state: { data = [], dataUpdateCount } }) =>
      data.length < ids.length ? PATIENCE * (dataUpdateCount - 1) : CACHE_TIMES.templates.staleTime,
    enabled: ids.length > 0,
  });
};

export const cardTemplatesForCollectionKey = (...rest: [idOrUuid?: number | string]) => [
  'cardTemplatesForCollection',
  ...rest,
];

export const useCardTemplatesForCollection = (collectionId: number) =>
  useRequestWithJWT(
    cardTemplatesForCollectionKey(collectionId),
    (jwt) => fetchCardTemplatesForCollection(jwt, collectionId),
    // Thousands in the largest collections.
    { ...CACHE_TIMES.templates, structuralSharing: false },
  );

/** One template, by the uuid that is printed on a physical card. */
export const useCardTemplatesForUuid = (uuid: string | undefined) =>
  useRequestWithJWT(
    cardTemplatesForCollectionKey(uuid),
    (jwt) => fetchCardTemplateForUuid(jwt, String(uuid)),
    { ...CACHE_TIMES.templates, enabled: Boolean(uuid) },
  );

export const stickerTemplatesForCollectionKey = (...rest: [collectionId?: number]) => [
  'stickerTemplatesForCollection',
  ...rest,
];

export const useStickerTemplatesForCollection = (collectionId: number) =>
  useRequestWithJWT(
    stickerTemplatesForCollectionKey(collectionId),
    (jwt) => fetchStickerTemplatesForCollection(jwt, collectionId),
    CACHE_TIMES.templates,
  );
