import { fetchData } from '../fetchData';
import type { MonthCalendar } from '../records';

/** `month` counts from 1. */
export const fetchCalendar = (jwt: string, categoryId: number, year: number, month: number) =>
  fetchData<MonthCalendar>(jwt, `calendar/${year}/${month}`, { query: { categoryId } });
