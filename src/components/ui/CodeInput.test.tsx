/*
 * Replaces the field's text three times, as typing, pasting and deleting do, and compares the
 * reported codes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CodeInput } from './CodeInput';

test('the field reports the whole code on every change, without spaces and with Arabic digits converted', () => {
  const onChange = jest.fn();
  render(<CodeInput onChange={onChange} accessibilityLabel="Code" />);
  const field = screen.getByLabelText('Code');
  fireEvent.changeText(field, '1');
  // The seventh digit is cut off, as there are only six boxes.
  fireEvent.changeText(field, ' 123 ٤٥٦٧');
  fireEvent.changeText(field, '12345');
  expect(onChange.mock.calls).toEqual([['1'], ['123456'], ['12345']]);
  expect(screen.queryByText('6')).toBeNull();
});
