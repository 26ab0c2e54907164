/*
 * Checks `PillButton` while it loads. The medium size hides its label, so the button can be found
 * by name only through its accessibility label; the large one keeps the visible text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PillButton } from './PillButton';

test.each([
  ['medium', false],
  ['large', true],
] as const)(
  'a loading %s button ignores presses and keeps its name (label visible: %s)',
  (size, showsLabel) => {
    const press = jest.fn();
    render(<PillButton loading size={size} label="BUY" onPress={press} />);
    const button = screen.getByRole('button', { name: 'BUY', busy: true });
    fireEvent.press(button);
    expect(press).not.toHaveBeenCalled();
    expect(screen.queryByText('BUY') !== null).toBe(showsLabel);
  },
);
