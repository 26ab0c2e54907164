/*
 * Offers a category's alerts page by page, and its unseen count, which reads 0 until the first
 * response. Without a category, the key functions return just the prefix that matches the entries
 * of every category.
 */
import { useInfiniteRequestWithJWT, useRequestWithJWT } from '../requests';
import { fetchAlerts, fetchAlertsCount } from './fetchers';

export const alertsKey = (...rest: [categoryId?: number]) => ['alerts', ...rest];

export const useAlerts = (categoryId: number) =>
  useInfiniteRequestWithJWT(alertsKey(categoryId), (jwt, page) => fetchAlerts(jwt, categoryId, page));

export const alertsCountKey = (...rest: [categoryId?: number]) => ['alertsCount', ...rest];

export const useAlertsCount = (categoryId: number) =>
  useRequestWithJWT(alertsCountKey(categoryId), (jwt) => fetchAlertsCount(jwt, categoryId), {
    initialData: 0,
  });
