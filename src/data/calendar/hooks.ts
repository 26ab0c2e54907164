import { keepPreviousData } from '@tanstack/react-query';
import { CACHE_TIMES } from '../cacheTimes';
import { fetchPackTemplate } from '../packs/fetchers';
import { packTemplateKey } from '../packs/hooks';
import type { PackTemplate } from '../records';
import { recordsOf } from '../recordsOf';
import { type CachedRead, useRequestWithJWT } from '../requests';
import { fetchCalendar } from './fetchers';

export const contentCalendarKey = (...rest: [categoryId?: number, year?: number, month?: number]) => [
  'contentCalendar',
  ...rest,
];

/** The events of a month; `month` counts from 1. */
export const useContentCalendar = (categoryId: number, year: number, month: number) =>
  useRequestWithJWT(contentCalendarKey(categoryId, year, month), (jwt) =>
    fetchCalendar(jwt, categoryId, year, month),
  );

/**
 * The packs that events offer. Those that can't be had are left out: one missing pack hides neither the others
 * nor the events.
 */
export const eventPacksRead = (ids: readonly number[]): CachedRead<PackTemplate[]> => [
  [...packTemplateKey(ids), 'events'],
  async (jwt) => {
    const packs = await Promise.allSettled(ids.map((id) => fetchPackTemplate(jwt, id)));
    return recordsOf(packs.flatMap((pack) => (pack.status === 'fulfilled' ? [pack.value] : [])));
  },
  CACHE_TIMES.start,
];

export function useEventPacks(ids: readonly number[]) {
  const [key, fetcher, options] = eventPacksRead(ids);
  return useRequestWithJWT(key, fetcher, {
    ...options,
    enabled: ids.length > 0,
    // While an event comes or goes, the others keep their packs and their place.
    placeholderData: keepPreviousData,
  });
}
