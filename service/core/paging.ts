import type { Input } from './Input';

const PAGE_SIZE = 20;

export interface Page<Entry> {
  entries: Entry[];
  /** Entries on this page. */
  count: number;
  /** Entries on all pages. */
  total: number;
}

interface PagingRules {
  /** Entries a page. */
  size?: number;
  /** 'whole': the whole list when no page is named. */
  withoutPage?: 'first' | 'whole';
}

/** The page that the query asks for. They count from 1: page 0 is as empty as one past the end. */
export function pageOf<Entry>(list: readonly Entry[], query: Input, rules: PagingRules = {}): Page<Entry> {
  const total = list.length;
  const asked = query.number('page');
  if (asked === undefined && rules.withoutPage === 'whole')
    return { entries: [...list], count: total, total };
  const { size = PAGE_SIZE } = rules;
  const start = (Math.max(0, Math.floor(asked ?? 1)) - 1) * size;
  const entries = start < 0 ? [] : list.slice(start, start + size);
  return { entries, count: entries.length, total };
}
