import { fromScreens } from '@/core/fromScreens';
import { writeStored } from '@/core/session/storedSession';
import { seasonOf } from '@/data/format/seasons';
import type { AppSettings } from '@/data/records';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { CHANGE_LOADING, SET_CATEGORY, SET_SEASON, SET_SETTINGS, type SeasonValue } from './slice';

export function setSeason(season: SeasonValue | undefined): AppAction {
  if (season) writeStored({ season: String(season) });
  return SET_SEASON(season);
}

export function setStoreCategory(categoryId: number): AppAction {
  writeStored({ category: String(categoryId) });
  return SET_CATEGORY(categoryId);
}

/**
 * What somebody has chosen is a text, whatever form it has in the document. The season of the very first start is a
 * number, so that it gives way to the newest of a document that lists texts.
 */
const hasSeason = (seasons: SeasonValue[], season: SeasonValue) =>
  seasons.includes(season) ||
  (typeof season === 'string' && seasons.some((listed) => seasonOf(listed).id === seasonOf(season).id));

/** A season that the category doesn't have gives way to the category's newest. */
const takeSettings =
  (settings: AppSettings): Thunk =>
  (dispatch, getState) => {
    const { season } = getState().app;
    const seasons: SeasonValue[] = Array.isArray(settings.seasons) ? settings.seasons : [];
    if (seasons.length > 0 && !(season && hasSeason(seasons, season))) dispatch(setSeason(seasons[0]));
    dispatch(SET_SETTINGS(settings));
  };

/** The current category's. */
export const getSettings = (): AppAction =>
  apiRequest<AppSettings>({
    url: `settings/${platformName}`,
    ofCategory: true,
    onLoadStart: () => CHANGE_LOADING(1),
    onLoadEnd: () => CHANGE_LOADING(-1),
    // A document that is no record would leave every reader of the settings without its defaults.
    onSuccess: (settings) => (settings && typeof settings === 'object' ? takeSettings(settings) : undefined),
    onError: (error) => ({ type: 'nuvramobile/app/SET_ERROR', payload: error.response }),
  });

/** Leads into another category, or anew into the current one: its settings and all that is shown of it. */
export const setCategory =
  (categoryId: number, season?: SeasonValue | null, done?: () => void): Thunk =>
  (dispatch, getState) => {
    dispatch(setStoreCategory(categoryId));
    if (season) dispatch(setSeason(season));
    dispatch(getSettings());
    if (getState().auth.user) dispatch(fromScreens.preloadSections());
    done?.();
  };
