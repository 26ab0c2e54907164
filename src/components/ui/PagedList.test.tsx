import { fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { type ListSource, PagedList } from './PagedList';

interface Offer {
  id: number;
  name: string;
}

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

const offers = [
  { id: 1, name: 'one' },
  { id: 2, name: 'two' },
  { id: 1, name: 'one, moved on' },
];

const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
const isLoaderShown = () => screen.queryByRole('progressbar') !== null;

test('loads beneath its heading, says when there is nothing, and lists each entry once', () => {
  const { rerender } = render(list(source({ isLoading: true })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers'], true]);
  rerender(list(source({ items: [] })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers', 'No data available.'], false]);
  rerender(list(source({ items: offers })));
  expect([texts(), isLoaderShown()]).toEqual([['Offers', 'one, moved on', 'two'], false]);
});

test('a row that cannot be drawn is missing alone, until there is something new to draw', () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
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

// Two rows leave the end of the list in sight.
test('more comes at the end, once the list itself has been read', () => {
  const from = source({ items: offers, hasMore: true });
  const { rerender } = render(list({ ...from, isLoading: true }));
  expect(isLoaderShown()).toBe(true);
  expect(from.loadMore).not.toHaveBeenCalled();
  rerender(list(from));
  expect(from.loadMore).toHaveBeenCalledTimes(1);
});

test('pages with nothing to show are passed over, until there are no more', () => {
  const from = source({ items: [], hasMore: true });
  const { rerender } = render(list(from));
  expect([texts(), isLoaderShown()]).toEqual([['Offers'], true]);
  expect(from.loadMore).toHaveBeenCalledTimes(1);
  rerender(list({ ...from, items: [] }));
  expect(from.loadMore).toHaveBeenCalledTimes(2);
  rerender(list({ ...from, items: [], failed: 'more' }));
  screen.getByText('TRY AGAIN');
  expect(from.loadMore).toHaveBeenCalledTimes(2);
  rerender(list({ ...from, items: [], hasMore: false }));
  expect(texts()).toEqual(['Offers', 'No data available.']);
  expect(from.loadMore).toHaveBeenCalledTimes(2);
});

test('what failed waits for the user', () => {
  const from = source({ items: offers, hasMore: true, failed: 'more' });
  render(list(from));
  expect(isLoaderShown()).toBe(false);
  expect(from.loadMore).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(from.loadMore).toHaveBeenCalledTimes(1);
  expect(from.reload).not.toHaveBeenCalled();
});

test('only a pull shows that the list is read again', () => {
  const from = source({ items: offers });
  const { rerender } = render(list(from));
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;

  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(false);
  rerender(list(from));
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  expect(from.reload).toHaveBeenCalledTimes(1);
  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(true);
  rerender(list(from));
  rerender(list({ ...from, isLoading: true }));
  expect(control().refreshing).toBe(false);
});
