/*
 * Checks that `TableList` shows its preheader and passes each press to the handler that belongs to
 * the pressed row or header.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TableList } from './TableList';

test('pressing a row or a header calls its handler', () => {
  const sort = jest.fn();
  const openRow = jest.fn();
  const row = (id: number, name: string) => ({
    id,
    data: [{ id: 'name', content: <Text>{name}</Text> }],
    // Reports the id of its own row, so the expected `[[2]]` proves both that a single press
    // arrived and that it came from the second row.
    handlePress: () => openRow(id),
  });
  render(
    <TableList
      headers={[{ id: 'name', content: 'Name', width: 2, function: sort }]}
      items={[row(1, 'First'), row(2, 'Second')]}
      hasMore={false}
      isLoading={false}
      reload={() => {}}
      loadMore={() => {}}
      preheader={<Text>24 listings</Text>}
    />,
  );
  expect(screen.getByText('24 listings')).toBeTruthy();
  fireEvent.press(screen.getByText('Second'));
  expect(openRow.mock.calls).toEqual([[2]]);
  fireEvent.press(screen.getByText('Name'));
  expect(sort).toHaveBeenCalledTimes(1);
});
