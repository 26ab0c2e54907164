import { MAINTENANCE } from '@/network/ApiError';
import { startService } from '@/testing/startService';
import { fetchAllPlayers } from './catalogue/fetchers';
import { FROM_ZERO_OR_ONE, fetchAllPages } from './fetchData';

interface ServiceBehavior {
  total?: number;
  /** Number of the first page. */
  from?: number;
  /** What the service sends for pages that don't exist: nothing, a refusal, or the first page again. */
  missing?: 'empty' | 'refused' | 'first';
}

/** Simulates a list of the service, with three entries per page. */
function listOf(length: number, { total, from = 1, missing = 'empty' }: ServiceBehavior = {}) {
  const entries = Array.from({ length }, (_, id) => ({ id }));
  const requestedPages: number[] = [];
  let open = 0;
  let most = 0;
  const fetchPage = async (page: number) => {
    requestedPages.push(page);
    open += 1;
    most = Math.max(most, open);
    // Later pages arrive first.
    await new Promise((resolve) => setTimeout(resolve, 20 - page));
    open -= 1;
    const start = 3 * (page - from);
    const items = start < 0 ? [] : entries.slice(start, start + 3);
    if (items.length > 0 || missing === 'empty') return { items, total };
    return missing === 'first' ? { items: entries.slice(0, 3), total } : { items, refusal: 'No such page.' };
  };
  return { entries, fetchPage, requestedPages, maxParallelRequests: () => most };
}

test.each([
  ['an empty list', 0, 0, 1, 1, 1],
  ['a single page', 3, 3, 1, 1, 1],
  ['many pages', 44, 44, 15, 6, 1],
  ['a list that is shorter than its total', 7, 30, 7, 6, 1],
  ['a list without a total', 7, undefined, 4, 2, 1],
  ['a long list without a total', 44, undefined, 20, 6, 1],
  ['a list without a total, starting with two pages', 7, undefined, 4, 2, 2],
  ['a list without a total, whose second page isn’t full', 4, undefined, 3, 2, 2],
  ['an empty list, starting with two pages', 0, undefined, 2, 2, 2],
])(
  'loading %s returns each entry once and in order',
  async (_, length, total, pages, atOnce, initialPageCount) => {
    const { entries, fetchPage, requestedPages, maxParallelRequests } = listOf(length, { total });
    expect(await fetchAllPages(fetchPage, { initialPageCount })).toEqual(entries);
    expect(requestedPages).toEqual(Array.from({ length: pages }, (_none, index) => index + 1));
    expect(maxParallelRequests()).toBe(atOnce);
  },
);

describe.each([0, 1])('all entries load if the first page is page %i', (from) => {
  test.each(['empty', 'refused', 'first'] as const)(
    'and pages that don’t exist are "%s"',
    async (missing) => {
      for (const length of [1, 3, 4, 6, 9, 44]) {
        for (const total of [undefined, length]) {
          const { entries, fetchPage } = listOf(length, { from, missing, total });
          expect(await fetchAllPages(fetchPage, FROM_ZERO_OR_ONE)).toEqual(entries);
        }
      }
    },
  );
});

test('loading fails with the service’s reason if it refuses the first page, or a page before the end', async () => {
  const refused = listOf(0, { missing: 'refused' });
  await expect(fetchAllPages(refused.fetchPage, FROM_ZERO_OR_ONE)).rejects.toBe('No such page.');
  const short = listOf(6, { missing: 'refused', total: 30 });
  await expect(fetchAllPages(short.fetchPage, FROM_ZERO_OR_ONE)).rejects.toBe('No such page.');
});

test('a list that the service refuses is an error, not an empty list', async () => {
  const connection = startService();
  const { jwt } = await connection.signIn();
  await connection.dev('fault', { path: 'players', error: 'Not for you.' });
  await expect(fetchAllPlayers(jwt, 1)).rejects.toBe('Not for you.');
});

test('if maintenance begins while a list is loading, that is an error, not the end of the list', async () => {
  const connection = startService();
  const { jwt } = await connection.signIn();
  await connection.dev('fault', { path: 'players', error: MAINTENANCE, status: 503, times: 1 });
  await expect(fetchAllPlayers(jwt, 1)).rejects.toBe(MAINTENANCE);
});
