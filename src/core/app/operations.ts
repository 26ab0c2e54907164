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
 * A saved season such as '2021' matches both '2021' and 2021 in the settings. The app's initial season is a number and
 * matches only numbers: if the settings contain strings, new users get the newest season.
 */
const hasSeason = (seasons: SeasonValue[], season: SeasonValue) =>
  seasons.includes(season) ||
  (typeof season === 'string' && seasons.some((listed) => seasonOf(listed).id === seasonOf(season).id));

/** Also selects the category's newest season if the settings don't list the selected one. */
const applySettings =
  (settings: AppSettings): Thunk =>
  (dispatch, getState) => {
    const { season } = getState().app;
    const seasons: SeasonValue[] = Array.isArray(settings.seasons) ? settings.seasons : [];
    if (seasons.length > 0 && !(season && hasSeason(seasons, season))) dispatch(setSeason(seasons[0]));
    dispatch(SET_SETTINGS(settings));
  };

export const getSettings = (): AppAction =>
  apiRequest<AppSettings>({
    url: `settings/${platformName}`,
    ofCategory: true,
    onLoadStart: () => CHANGE_LOADING(1),
    onLoadEnd: () => CHANGE_LOADING(-1),
    // Ignore an empty response: many screens rely on the settings.
    onSuccess: (settings) => (settings && typeof settings === 'object' ? applySettings(settings) : undefined),
    onError: (error) => ({ type: 'nuvramobile/app/SET_ERROR', payload: error.response }),
  });

export const setCategory =
  (categoryId: number, season?: SeasonValue | null, done?: () => void): Thunk =>
  (dispatch, getState) => {
    dispatch(setStoreCategory(categoryId));
    if (season) dispatch(setSeason(season));
    dispatch(getSettings());
    if (getState().auth.user) dispatch(fromScreens.preloadSections());
    done?.();
  };
