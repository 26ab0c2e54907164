/*
 * Checks `SectionedSelectList` with two sections of one team each: when titles appear, what a
 * press reports, and that the search text belongs to the caller.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SectionedSelectList } from './SectionedSelectList';

const TEAMS = [
  { title: 'A', data: [{ id: 7, name: 'Astral' }] },
  { title: 'B', data: [{ id: 8, name: 'Blaze' }] },
];
/**
 * Turns a team into what a row needs. The `id` given here is what `handleSelect` receives.
 */
const formatItem = ({ id, name }: { id: number; name: string }) => ({ id, title: name });

test('sections have titles if there are at least two, and every press selects an item', () => {
  const select = jest.fn();
  const list = (items: typeof TEAMS) => (
    <SectionedSelectList items={items} formatItem={formatItem} handleSelect={select} />
  );
  const { rerender } = render(list(TEAMS.slice(0, 1)));
  expect(screen.queryByText('A')).toBeNull();
  rerender(list(TEAMS));
  expect(screen.getAllByText('A')).not.toHaveLength(0);

  // Blaze is pressed twice in a row to show that a repeated press isn't ignored and doesn't undo
  // the selection.
  for (const name of ['Blaze', 'Blaze', 'Astral']) fireEvent.press(screen.getByText(name));
  expect(select.mock.calls).toEqual([[8], [8], [7]]);
});

test('the search bar reports what is typed, but doesn’t filter the list', () => {
  const setSearch = jest.fn();
  render(
    <SectionedSelectList
      items={TEAMS}
      formatItem={formatItem}
      handleSelect={jest.fn()}
      showSearch
      search="bl"
      setSearch={setSearch}
    />,
  );
  fireEvent.changeText(screen.getByDisplayValue('bl'), 'bla');
  expect(setSearch).toHaveBeenCalledWith('bla');
  // Astral doesn't contain "bl", so a list that filtered by itself would have hidden it.
  expect(screen.getByText('Astral')).toBeTruthy();
});
