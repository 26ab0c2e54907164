/*
 * Renders one circle with changing percentages and checks its text and its progress bar value.
 */
import { render, screen } from '@testing-library/react-native';
import { CompletionCircle } from './CompletionCircle';

test('the circle shows the percentage or its label, but no text at 100%', () => {
  const ring = (percentage: number, label?: string) => (
    <CompletionCircle percentage={percentage} label={label} size={40} width={3} />
  );
  const { rerender } = render(ring(99.5));
  expect(screen.getByText('99.5%')).toBeTruthy();
  // The percentage has to change along with the label: the memoized circle ignores a new label
  // alone.
  rerender(ring(25, '3/12'));
  expect(screen.getByText('3/12')).toBeTruthy();
  rerender(ring(100));
  expect(screen.queryByText(/./)).toBeNull();
  expect(screen.getByRole('progressbar', { value: { now: 100 } })).toBeTruthy();
});
