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
  /** Page 0 answers the whole list with the count 0, which ends a loop that starts there. */
  pageZeroIsWhole?: boolean;
}

/** The page that the query asks for; pages count from 1, and one past the end is empty. */
export function pageOf<Entry>(list: readonly Entry[], query: Input, rules: PagingRules = {}): Page<Entry> {
  const total = list.length;
  const asked = query.number('page');
  if (asked === undefined && rules.withoutPage === 'whole')
    return { entries: [...list], count: total, total };
  if (asked === 0 && rules.pageZeroIsWhole) return { entries: [...list], count: 0, total };
  const { size = PAGE_SIZE } = rules;
  const start = (Math.max(1, Math.floor(asked ?? 1)) - 1) * size;
  const entries = list.slice(start, start + size);
  return { entries, count: entries.length, total };
}
