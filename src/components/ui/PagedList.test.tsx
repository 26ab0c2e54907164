/*
 * Renders `PagedList` with hand-made sources and checks which texts and loader appear, and when it
 * asks for data. Nothing really loads: each test plays the service by rerendering with changed
 * flags, while `reload` and `loadMore` are mocks that only count calls. Where calls are counted
 * over several renders, one `from` object is spread into each of them, so that the mocks stay the
 * same.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { type ListSource, PagedList } from './PagedList';

interface Offer {
  id: number;
  name: string;
}

/**
 * Each call creates new mocks. Keep the result in a variable if its calls are checked later.
 */
const source = (changes: Partial<ListSource<Offer>> = {}): ListSource<Offer> => ({
  items: undefined,
  hasMore: false,
  isLoading: false,
  reload: jest.fn(),
  loadMore: jest.fn(),
  ...changes,
});

const list = (from: ListSource<Offer>) => (
  <PagedList
    {...from}
    keyOf={({ id }) => id}
    renderItem={({ item }) => <Text>{item.name}</Text>}
    ListHeaderComponent={<Text>Offers</Text>}
  />
);

/**
 * The ids are 1, 2, 1. The `Map` in `PagedList` keeps the position of the first item with a key,
 * but the data of the last one, so 'one, moved on' is shown before 'two'.
 */
const offers = [
  { id: 1, name: 'one' },
  { id: 2, name: 'two' },
  { id: 1, name: 'one, moved on' },
];

const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
const isLoaderShown = () => screen.queryByRole('progressbar') !== null;

test('a list shows a loader below the header, then each item once, or a message if there are none', () => {
  const { rerender } = render(list(source({ isLoading: true })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers'], true]);
  rerender(list(source({ items: [] })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers', 'No data available.'], false]);
  rerender(list(source({ items: offers })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers', 'one, moved on', 'two'], false]);
});

test('a row that can’t be rendered is left out until it gets new data', () => {
  // The first row throws on purpose, and React logs errors even if a boundary catches them.
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // The index is the id, so the broken row keeps its key when its name arrives. It has to recover
  // because of the new data, not because of a new key.
  const named = (names: (string | undefined)[]) => (
    <PagedList
      {...source({ items: names.map((name, id) => ({ id, name }) as Offer) })}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <Text>{item.name.toUpperCase()}</Text>}
    />
  );
  const { rerender } = render(named([undefined, 'two', 'three']));
  expect(texts()).toEqual(['TWO', 'THREE']);
  rerender(named(['one', 'two', 'three']));
  expect(texts()).toEqual(['ONE', 'TWO', 'THREE']);
  report.mockRestore();
});

// The end of this list is visible without scrolling, because it has only two rows.
test('the next page loads at the end of the list, but not while the first page is loading', () => {
  const from = source({ items: offers, hasMore: true });
  const { rerender } = render(list({ ...from, isLoading: true }));
  // Comes from the footer, which has a loader as long as there are more pages.
  expect(isLoaderShown()).toBe(true);
  expect(from.loadMore).not.toHaveBeenCalled();
  rerender(list(from));
  expect(from.loadMore).toHaveBeenCalledTimes(1);
});

test('empty pages are skipped until there are no more pages', () => {
  const from = source({ items: [], hasMore: true });
  const { rerender } = render(list(from));
  expect([texts(), isLoaderShown()]).toEqual([['Offers'], true]);
  expect(from.loadMore).toHaveBeenCalledTimes(1);
  // Still empty and still able to load more: only the new array makes the effect run again.
  // Passing the same array would leave the count at 1.
  rerender(list({ ...from, items: [] }));
  expect(from.loadMore).toHaveBeenCalledTimes(2);
  // The array is new here too, but `failed` stops the automatic requests, so the count stays at 2.
  rerender(list({ ...from, items: [], failed: 'more' }));
  screen.getByText('TRY AGAIN');
  expect(from.loadMore).toHaveBeenCalledTimes(2);
  rerender(list({ ...from, items: [], hasMore: false }));
  expect(texts()).toEqual(['Offers', 'No data available.']);
  expect(from.loadMore).toHaveBeenCalledTimes(2);
});

test('a page that failed to load is only requested again when the user asks for it', () => {
  const from = source({ items: offers, hasMore: true, failed: 'more' });
  render(list(from));
  expect(isLoaderShown()).toBe(false);
  expect(from.loadMore).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(from.loadMore).toHaveBeenCalledTimes(1);
  expect(from.reload).not.toHaveBeenCalled();
});

test('the refresh indicator shows only after a pull, not for every reload', () => {
  const from = source({ items: offers });
  const { rerender } = render(list(from));
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;

  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(false);
  rerender(list(from));
  // The mock doesn't start loading, so the pull is remembered until the next render sets
  // `isLoading`.
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  expect(from.reload).toHaveBeenCalledTimes(1);
  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(true);
  // The end of loading clears the remembered pull, so the reload after it shows no indicator.
  rerender(list(from));
  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(false);
});
