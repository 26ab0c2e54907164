import { keepPreviousData } from '@tanstack/react-query';
import { CACHE_TIMES } from '../cacheTimes';
import { fetchPackTemplate } from '../packs/fetchers';
import { packTemplateKey } from '../packs/hooks';
import type { PackTemplate } from '../records';
import { recordsOf } from '../recordsOf';
import { type SharedQuery, useRequestWithJWT } from '../requests';
import { fetchCalendar } from './fetchers';

export const contentCalendarKey = (...rest: [categoryId?: number, year?: number, month?: number]) => [
  'contentCalendar',
  ...rest,
];

/** `month` is 1 for January. */
export const useContentCalendar = (categoryId: number, year: number, month: number) =>
  useRequestWithJWT(contentCalendarKey(categoryId, year, month), (jwt) =>
    fetchCalendar(jwt, categoryId, year, month),
  );

/** Leaves out packs that can't be loaded, so that the others still show. */
export const eventPacksQuery = (ids: readonly number[]): SharedQuery<PackTemplate[]> => [
  [...packTemplateKey(ids), 'events'],
  async (jwt) => {
    const packs = await Promise.allSettled(ids.map((id) => fetchPackTemplate(jwt, id)));
    return recordsOf(packs.flatMap((pack) => (pack.status === 'fulfilled' ? [pack.value] : [])));
  },
  CACHE_TIMES.start,
];

export function useEventPacks(ids: readonly number[]) {
  const [key, fetcher, options] = eventPacksQuery(ids);
  return useRequestWithJWT(key, fetcher, {
    ...options,
    enabled: ids.length > 0,
    // When the list of events changes, keep showing the packs that have loaded.
    placeholderData: keepPreviousData,
  });
}
