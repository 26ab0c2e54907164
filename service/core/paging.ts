import type { Input } from './Input';

const PAGE_SIZE = 20;

export interface Page<Entry> {
  entries: Entry[];
  /** Number of entries on this page. */
  count: number;
  /** Number of entries on all pages. */
  total: number;
}

interface PagingRules {
  size?: number;
  /** What to return if the query has no `page`: the first page, which is the default, or the whole list. */
  withoutPage?: 'first' | 'whole';
}

/** The first page is 1. Page 0 is empty, like one past the end. */
export function pageOf<Entry>(list: readonly Entry[], query: Input, rules: PagingRules = {}): Page<Entry> {
  const total = list.length;
  const page = query.number('page');
  if (page === undefined && rules.withoutPage === 'whole') return { entries: [...list], count: total, total };
  const { size = PAGE_SIZE } = rules;
  const start = (Math.max(0, Math.floor(page ?? 1)) - 1) * size;
  const entries = start < 0 ? [] : list.slice(start, start + size);
  return { entries, count: entries.length, total };
}
