import { useRequestWithJWT } from '../requests';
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
