import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { LoadedContent } from './LoadedContent';

type Props = Partial<Omit<ComponentProps<typeof LoadedContent<string[]>>, 'children'>>;

const content = (props: Props) => (
  <LoadedContent data={undefined} error={null} isLoading={false} onRetry={() => {}} {...props}>
    {(cards) => <Text>{`Cards: ${cards.join()}`}</Text>}
  </LoadedContent>
);

const nothing = <Text>No cards</Text>;

test.each<[what: string, props: Props, shown: string | undefined]>([
  ['on its way', { isLoading: true, empty: nothing }, 'Loading'],
  ['failed', { error: 'no answer', empty: nothing }, 'TRY AGAIN'],
  ['tried again', { error: 'no answer', isLoading: true }, 'Loading'],
  ['there, whatever a reload brings', { data: ['A'], error: 'no answer', isLoading: true }, 'Cards: A'],
  ['there no longer', { data: ['A'], error: 'Sold.', refusal: 'Sold.' }, 'Sold.'],
  ['never asked for', { empty: nothing }, 'No cards'],
  ['never asked for, and nothing to say', {}, undefined],
  ['an empty list', { data: [], empty: nothing }, 'No cards'],
  ['an empty list that the content shows itself', { data: [] }, 'Cards: '],
  ['a slice’s list at its start', { data: [], isLoading: true }, 'Loading'],
  ['a slice’s list that failed', { data: [], error: 'no answer', empty: nothing }, 'TRY AGAIN'],
])('%s', (_, props, shown) => {
  render(content(props));
  const texts = screen.queryAllByText(/./).map((text) => text.props.children);
  const loaders = screen.queryAllByRole('progressbar').map((loader) => loader.props.accessibilityLabel);
  expect([...loaders, ...texts].at(-1)).toBe(shown);
});

test('offers another try', () => {
  const onRetry = jest.fn();
  render(content({ error: 'no answer', onRetry }));
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(onRetry).toHaveBeenCalledTimes(1);
});
