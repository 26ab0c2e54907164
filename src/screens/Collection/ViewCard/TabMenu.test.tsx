/*
 * Renders a bar with a normal, a hidden and an icon-only tab, and checks its texts, the selected
 * state and a press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { TabMenu } from './TabMenu';

test('hidden tabs are left out, and a tab may have only an icon', () => {
  const handlePress = jest.fn();
  const tabs = [
    { key: 'all', label: 'ALL', active: true, handlePress },
    { key: 'none', label: 'NONE', hide: true, handlePress },
    { key: 'star', label: '', icon: 1, handlePress },
  ];
  render(<TabMenu title="Tier" tabs={tabs} />);
  // The pattern matches texts of at least one character, in their order on the screen.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['Tier', 'ALL']);
  const [all, star] = screen.getAllByRole('tab');
  expect(all?.props.accessibilityState).toMatchObject({ selected: true });
  if (star) fireEvent.press(star);
  expect(handlePress).toHaveBeenCalledTimes(1);
});
