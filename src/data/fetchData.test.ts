import { fetchAllPages } from './fetchData';

/** A list of the service with three entries a page. */
function listOf(length: number, told: { total?: number } = {}) {
  const entries = Array.from({ length }, (_, place) => place);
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
    return { items: entries.slice(3 * (page - 1), 3 * page), ...told };
  };
  return { entries, fetchPage, asked, mostAtOnce: () => most };
}

test.each([
  ['none', 0, 0, 1, 1],
  ['one page', 3, 3, 1, 1],
  ['many pages', 44, 44, 15, 6],
  ['fewer than the service said', 7, 30, 7, 6],
  ['an unknown number', 7, undefined, 4, 2],
  ['many of an unknown number', 44, undefined, 20, 6],
  ['an unknown number, with two pages at first', 7, undefined, 4, 2, 2],
  ['none, with two pages at first', 0, undefined, 2, 2, 2],
])('%s: each entry comes once and in order', async (_, length, total, pages, atOnce, pagesAtFirst = 1) => {
  const { entries, fetchPage, asked, mostAtOnce } = listOf(length, { total });
  expect(await fetchAllPages(fetchPage, { pagesAtFirst })).toEqual(entries);
  expect(asked).toEqual(Array.from({ length: pages }, (_none, place) => place + 1));
  expect(mostAtOnce()).toBe(atOnce);
});
