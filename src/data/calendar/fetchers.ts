import { fetchData } from '../fetchData';
import type { MonthCalendar } from '../records';
import { recordsOf } from '../recordsOf';

/** `month` counts from 1. */
export async function fetchCalendar(
  jwt: string,
  categoryId: number,
  year: number,
  month: number,
): Promise<MonthCalendar> {
  const answer = await fetchData<MonthCalendar>(jwt, `calendar/${year}/${month}`, { query: { categoryId } });
  return { ...answer, events: recordsOf(answer.events) };
}
