/*
 * Loads one month of a category's calendar. The events pass through `recordsOf`, and the
 * response's other fields are returned as they came.
 */
import { fetchData } from '../fetchData';
import type { MonthCalendar } from '../records';
import { recordsOf } from '../recordsOf';

/** `month` is 1 for January. */
export async function fetchCalendar(
  jwt: string,
  categoryId: number,
  year: number,
  month: number,
): Promise<MonthCalendar> {
  const response = await fetchData<MonthCalendar>(jwt, `calendar/${year}/${month}`, {
    query: { categoryId },
  });
  return { ...response, events: recordsOf(response.events) };
}
