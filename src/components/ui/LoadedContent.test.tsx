import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LoadedContent } from './LoadedContent';

test('loads, offers another try, and then keeps the content whatever a reload brings', () => {
  const onRetry = jest.fn();
  const content = (data: string | undefined, error?: string) => (
    <LoadedContent data={data} error={error} onRetry={onRetry}>
      {(text) => <Text>{text}</Text>}
    </LoadedContent>
  );
  const { rerender } = render(content(undefined));
  expect(screen.getByRole('progressbar', { name: 'Loading' })).toBeTruthy();

  rerender(content(undefined, 'no answer'));
  fireEvent.press(screen.getByRole('button'));
  expect(onRetry).toHaveBeenCalledTimes(1);

  rerender(content('my cards', 'no answer'));
  expect(screen.getByText('my cards')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
