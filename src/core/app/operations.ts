import type { AppSettings } from '@/data/records';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { storage } from '@/platform/storage';
import { CHANGE_LOADING, SET_CATEGORY, SET_SEASON, SET_SETTINGS, type SeasonValue } from './slice';

/** Writes the preference, then sets it: what the next start will find is never older than what is shown. */
export const setSeason =
  (season: SeasonValue | undefined): Thunk =>
  async (dispatch) => {
    if (season) await storage.setItem('season', String(season));
    dispatch(SET_SEASON(season));
  };

export const setStoreCategory =
  (categoryId: number): Thunk =>
  async (dispatch) => {
    await storage.setItem('category', String(categoryId));
    dispatch(SET_CATEGORY(categoryId));
  };

/** A season that the category doesn't have gives way to the category's newest. */
const takeSettings =
  (settings: AppSettings): Thunk =>
  (dispatch, getState) => {
    const { season } = getState().app;
    const seasons: SeasonValue[] = Array.isArray(settings.seasons) ? settings.seasons : [];
    if (seasons.length > 0 && !(season && seasons.includes(season))) dispatch(setSeason(seasons[0]));
    dispatch(SET_SETTINGS(settings));
  };

export const getSettings = ({ categoryId }: { categoryId?: number }): AppAction =>
  apiRequest<AppSettings>({
    url: `settings/${platformName}`,
    query: { categoryId: categoryId || 1 },
    onLoadStart: () => CHANGE_LOADING(1),
    onLoadEnd: () => CHANGE_LOADING(-1),
    // A document that is no record would leave every reader of the settings without its defaults.
    onSuccess: (settings) => (settings && typeof settings === 'object' ? takeSettings(settings) : undefined),
    onError: (error) => ({ type: 'nuvramobile/app/SET_ERROR', payload: error.response }),
  });

export const setCategory =
  (categoryId: number, season?: SeasonValue | null, done?: () => void): Thunk =>
  (dispatch) => {
    dispatch(getSettings({ categoryId }));
    dispatch(setStoreCategory(categoryId));
    if (season) dispatch(setSeason(season));
    done?.();
  };
