import { SECOND } from '@/platform/time';
import { CACHE_TIMES } from '../cacheTimes';
import { latestData, useRequestWithJWT } from '../requests';
import {
  fetchCardTemplateForUuid,
  fetchCardTemplates,
  fetchCardTemplatesForCollection,
  fetchStickerTemplatesForCollection,
} from './fetchers';

export const cardTemplatesKey = (...ids: readonly number[]) => ['cardTemplates', ...ids];

/**
 * The pause before a missing template is requested again grows by this much each time, because the service may never
 * send it.
 */
const RETRY_PAUSE = 10 * SECOND;

/** The templates in the order of `ids`. If a template is missing, a later screen tries again. */
export const useCardTemplates = (ids: readonly number[]) => {
  const key = cardTemplatesKey(...ids);
  return useRequestWithJWT(key, (jwt) => fetchCardTemplates(jwt, ids, latestData(key)), {
    ...CACHE_TIMES.templates,
    staleTime: ({ state: { data = [], dataUpdateCount } }) =>
      data.length < ids.length ? RETRY_PAUSE * (dataUpdateCount - 1) : CACHE_TIMES.templates.staleTime,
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
    // The largest collections have thousands of templates: comparing them all would block the screen.
    { ...CACHE_TIMES.templates, structuralSharing: false },
  );

/** One template, by its uuid: the response to a physical card's QR code may not contain the whole template. */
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
