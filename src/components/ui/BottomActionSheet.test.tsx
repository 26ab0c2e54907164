import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/theme/colors';
import { BottomActionSheet } from './BottomActionSheet';

const colorOf = (name: string) =>
  StyleSheet.flatten(screen.getByRole('button', { name }).props.style).backgroundColor;

test('asks, and leaves the answer to its buttons', () => {
  const cancel = jest.fn();
  const sell = jest.fn();
  render(
    <BottomActionSheet
      title="Sell this card?"
      message="It leaves your collection."
      actions={[
        { label: 'SELL', handlePress: sell, primary: true, success: true },
        { label: 'KEEP', success: true },
      ]}
      onCancel={cancel}
    />,
  );
  expect(screen.getByText('Sell this card?')).toBeTruthy();
  expect(screen.getByText('It leaves your collection.')).toBeTruthy();
  expect([colorOf('CANCEL'), colorOf('SELL'), colorOf('KEEP')]).toEqual([
    colors.lightPurple,
    colors.darkPink,
    colors.darkGreen,
  ]);

  fireEvent.press(screen.getByRole('button', { name: 'SELL' }));
  expect(sell).toHaveBeenCalledTimes(1);
  expect(cancel).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'CANCEL' }));
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('takes no second press while the first is under way', () => {
  const buy = jest.fn();
  const sheet = (loading: boolean) => (
    <BottomActionSheet
      text={false}
      message={<Text>Two packs</Text>}
      actions={[{ label: 'BUY', handlePress: buy, primary: true, loading }]}
    />
  );
  const { rerender } = render(sheet(true));
  expect(screen.getByText('Two packs')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'BUY', busy: true }));
  expect(buy).not.toHaveBeenCalled();

  rerender(sheet(false));
  fireEvent.press(screen.getByRole('button', { name: 'BUY' }));
  expect(buy).toHaveBeenCalledTimes(1);
});
