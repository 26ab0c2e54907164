import { startService } from '@/testing/startService';
import { fetchAllPlayers } from './catalogue/fetchers';
import { FROM_ZERO_OR_ONE, fetchAllPages } from './fetchData';

interface Told {
  total?: number;
  /** The number of the service's first page. */
  from?: number;
  /** What it does with a page that it doesn't have. */
  missing?: 'empty' | 'refused' | 'first';
}

/** A list of the service with three entries a page. */
function listOf(length: number, { total, from = 1, missing = 'empty' }: Told = {}) {
  const entries = Array.from({ length }, (_, id) => ({ id }));
  const asked: number[] = [];
  let open = 0;
  let most = 0;
  const fetchPage = async (page: number) => {
    asked.push(page);
    open += 1;
    most = Math.max(most, open);
    // Later pages answer first.
    await new Promise((resolve) => setTimeout(resolve, 20 - page));
    open -= 1;
    const start = 3 * (page - from);
    const items = start < 0 ? [] : entries.slice(start, start + 3);
    if (items.length > 0 || missing === 'empty') return { items, total };
    return missing === 'first' ? { items: entries.slice(0, 3), total } : { items, refusal: 'No such page.' };
  };
  return { entries, fetchPage, asked, mostAtOnce: () => most };
}

test.each([
  ['none', 0, 0, 1, 1, 1],
  ['one page', 3, 3, 1, 1, 1],
  ['many pages', 44, 44, 15, 6, 1],
  ['fewer than the service said', 7, 30, 7, 6, 1],
  ['an unknown number', 7, undefined, 4, 2, 1],
  ['many of an unknown number', 44, undefined, 20, 6, 1],
  ['an unknown number, with two pages at first', 7, undefined, 4, 2, 2],
  ['an unknown number, whose second page isn’t full', 4, undefined, 3, 2, 2],
  ['none, with two pages at first', 0, undefined, 2, 2, 2],
])('%s: each entry comes once and in order', async (_, length, total, pages, atOnce, pagesAtFirst) => {
  const { entries, fetchPage, asked, mostAtOnce } = listOf(length, { total });
  expect(await fetchAllPages(fetchPage, { pagesAtFirst })).toEqual(entries);
  expect(asked).toEqual(Array.from({ length: pages }, (_none, place) => place + 1));
  expect(mostAtOnce()).toBe(atOnce);
});

describe.each([0, 1])('a service that counts pages from %i', (from) => {
  test.each(['empty', 'refused', 'first'] as const)('and whose missing pages are %s', async (missing) => {
    for (const length of [1, 3, 4, 6, 9, 44]) {
      for (const total of [undefined, length]) {
        const { entries, fetchPage } = listOf(length, { from, missing, total });
        expect(await fetchAllPages(fetchPage, FROM_ZERO_OR_ONE)).toEqual(entries);
      }
    }
  });
});

test('a list of which nothing is given fails in the service’s words, and so does one that is cut short', async () => {
  const refused = listOf(0, { missing: 'refused' });
  await expect(fetchAllPages(refused.fetchPage, FROM_ZERO_OR_ONE)).rejects.toBe('No such page.');
  const short = listOf(6, { missing: 'refused', total: 30 });
  await expect(fetchAllPages(short.fetchPage, FROM_ZERO_OR_ONE)).rejects.toBe('No such page.');
});

test('a list that the service refuses is no empty one', async () => {
  const connection = startService();
  const { jwt } = await connection.signIn();
  await connection.dev('fault', { path: 'players', error: 'Not for you.' });
  await expect(fetchAllPlayers(jwt, 1)).rejects.toBe('Not for you.');
});
