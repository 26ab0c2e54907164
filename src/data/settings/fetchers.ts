/*
 * Requests categories, settings and spotlights with the user's token, and leaves caching to the
 * hooks.
 */
import { platformName } from '@/platform/device';
import { fetchData } from '../fetchData';
import type { AppSettings, Category } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchCategories = async (jwt: string) =>
  recordsOf(await fetchData<Category[]>(jwt, 'categories/'));

/**
 * The platform goes out twice, in the path and as `device`, while the category goes only into the
 * query.
 */
export const fetchSettings = (jwt: string, categoryId: number) =>
  fetchData<AppSettings>(jwt, `settings/${platformName}`, { query: { categoryId, device: platformName } });

/** No screen uses spotlights, so their structure is unknown. */
export const fetchSpotlights = (jwt: string, categoryId: number, device: string) =>
  fetchData<unknown>(jwt, 'spotlight', { query: { categoryId, device } });
