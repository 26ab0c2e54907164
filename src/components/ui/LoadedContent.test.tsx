/*
 * Goes through combinations of `data`, `error`, `refusal`, `isLoading` and `empty`, and checks
 * which one `LoadedContent` lets win. Each row overrides props of a base case in which nothing was
 * requested.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { LoadedContent } from './LoadedContent';

type Props = Partial<Omit<ComponentProps<typeof LoadedContent<string[]>>, 'children'>>;

/**
 * The content is one template string, so that its `children` is a plain string that `toBe` can
 * compare.
 */
const content = (props: Props) => (
  <LoadedContent data={undefined} error={null} isLoading={false} onRetry={() => {}} {...props}>
    {(cards) => <Text>{`Cards: ${cards.join()}`}</Text>}
  </LoadedContent>
);

/**
 * Rows that pass this but expect something else show that a loader or a failure comes before
 * `empty`.
 */
const nothing = <Text>No cards</Text>;

test.each<[name: string, props: Props, shown: string | undefined]>([
  ['shows a loader while the data loads', { isLoading: true, empty: nothing }, 'Loading'],
  ['offers another try if the data can’t be loaded', { error: 'no answer', empty: nothing }, 'TRY AGAIN'],
  ['shows a loader during another try', { error: 'no answer', isLoading: true }, 'Loading'],
  [
    'keeps the content while it is reloaded, and if that fails',
    { data: ['A'], error: 'no answer', isLoading: true },
    'Cards: A',
  ],
  [
    'shows the reason instead of data that is no longer available',
    { data: ['A'], error: 'Sold.', refusal: 'Sold.' },
    'Sold.',
  ],
  ['shows `empty` if nothing was requested', { empty: nothing }, 'No cards'],
  ['shows nothing if nothing was requested and there is no `empty`', {}, undefined],
  ['shows `empty` instead of an empty list', { data: [], empty: nothing }, 'No cards'],
  ['lets the content show an empty list if there is no `empty`', { data: [] }, 'Cards: '],
  [
    'shows a loader while the list of a slice loads, which starts out empty',
    { data: [], isLoading: true },
    'Loading',
  ],
  [
    'offers another try if the list of a slice can’t be loaded',
    { data: [], error: 'no answer', empty: nothing },
    'TRY AGAIN',
  ],
])('`LoadedContent` %s', (_, props, shown) => {
  render(content(props));
  const texts = screen.queryAllByText(/./).map((text) => text.props.children);
  const loaders = screen.queryAllByRole('progressbar').map((loader) => loader.props.accessibilityLabel);
  // A failure shows its message first and the button after it, so the last text is TRY AGAIN.
  // Without texts, the loader's label is last, and with nothing rendered, `at(-1)` gives
  // undefined.
  expect([...loaders, ...texts].at(-1)).toBe(shown);
});

test('`LoadedContent` calls `onRetry` when the user tries again', () => {
  const onRetry = jest.fn();
  render(content({ error: 'no answer', onRetry }));
  // The press goes through a handler in `LoadFailure` that also refetches other failed queries.
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(onRetry).toHaveBeenCalledTimes(1);
});
