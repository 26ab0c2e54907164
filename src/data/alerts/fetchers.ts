/*
 * Loads one page of a category's alerts, page 1 unless told otherwise, and the number of unseen
 * alerts, taken as 0 if the response has none.
 */
import { fetchData } from '../fetchData';
import type { ActivityAlert } from '../records';
import { recordsOf } from '../recordsOf';

export const fetchAlerts = async (jwt: string, categoryId: number, page = 1) =>
  recordsOf(
    (await fetchData<{ alerts: ActivityAlert[] }>(jwt, 'alerts/', { query: { categoryId, page } })).alerts,
  );

export const fetchAlertsCount = async (jwt: string, categoryId: number) =>
  (await fetchData<{ unseen?: number }>(jwt, 'alerts/count', { query: { categoryId } })).unseen ?? 0;
