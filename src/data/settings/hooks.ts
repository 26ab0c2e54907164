/*
 * Gives screens the categories, settings, seasons and spotlights through cached queries. Hooks
 * that need different parts of one response share its key and fetcher and differ only in `select`,
 * so they read one cached copy.
 */
import { CACHE_TIMES } from '../cacheTimes';
import { seasonOf } from '../format/seasons';
import { prefetchData, useRequestWithJWT } from '../requests';
import { fetchCategories, fetchSettings, fetchSpotlights } from './fetchers';

export const categoriesKey = () => ['categories'];

export const useCategories = () => useRequestWithJWT(categoriesKey(), fetchCategories, CACHE_TIMES.catalogue);

export const prefetchCategories = () => prefetchData(categoriesKey(), fetchCategories, CACHE_TIMES.catalogue);

export const useCategory = (id: number) =>
  useRequestWithJWT(categoriesKey(), fetchCategories, {
    ...CACHE_TIMES.catalogue,
    // Runs on the cached list. An unknown id gives undefined, not an error.
    select: (categories) => categories.find((category) => category.id === id),
  });

/**
 * Without an id this is just `['settings']`, a prefix that matches the settings of every category.
 */
export const settingsKey = (...rest: [categoryId?: number]) => ['settings', ...rest];

export const useSettings = (categoryId: number) =>
  useRequestWithJWT(settingsKey(categoryId), (jwt) => fetchSettings(jwt, categoryId), CACHE_TIMES.catalogue);

/** Newest first. */
export const useSeasons = (categoryId: number) =>
  useRequestWithJWT(settingsKey(categoryId), (jwt) => fetchSettings(jwt, categoryId), {
    ...CACHE_TIMES.catalogue,
    // Settings may lack seasons, and the list may have empty entries: `[5, null, 4]` becomes the
    // seasons 5 and 4, in the order received.
    select: ({ seasons }) => (seasons ?? []).filter(Boolean).map((season) => seasonOf(season)),
  });

export const useSeason = (categoryId: number, season: string | number) =>
  useRequestWithJWT(settingsKey(categoryId), (jwt) => fetchSettings(jwt, categoryId), {
    ...CACHE_TIMES.catalogue,
    // Compares strictly, so the string '5' doesn't find a season listed as the number 5.
    select: ({ seasons }) => seasonOf(seasons?.find((one) => one === season)),
  });

export const spotlightsKey = (...rest: [categoryId?: number]) => ['spotlights', ...rest];

export const useSpotlights = (categoryId: number) =>
  useRequestWithJWT(spotlightsKey(categoryId), (jwt) => fetchSpotlights(jwt, categoryId, 'app'));
