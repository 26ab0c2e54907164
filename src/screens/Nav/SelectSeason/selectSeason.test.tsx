/*
 * Opens the season picker in the app, once with a caller's own season and once without, and checks
 * which row is marked and where the choice ends up.
 */
import { screen } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { openSelectSeason } from '@/routes/nav';
import { openApp, press, settle } from '@/testing/openApp';

/**
 * `getByRole` throws unless exactly one button matches, so this also checks that no second row is
 * marked.
 */
const selected = () => screen.getByRole('button', { selected: true });

test('the picker marks the caller’s season, and passes the selected one back', async () => {
  const choose = jest.fn();
  // 2019 differs from the app's season, 2021, so the mark shows which of the two the picker uses.
  const { store } = await openApp(() => openSelectSeason({ seasonId: '2019', setSeason: choose }));
  await screen.findByText('Season 2019');
  expect(selected()).toHaveTextContent('Season 2019');

  await press('Season 2020');
  expect(choose).toHaveBeenCalledWith('2020');
  expect(screen.queryByText('Select Season')).toBeNull();
  expect(store.getState().app.season).toBe(2021);
});

test("the picker marks the app's season, whether it is a year or a name, and keeps it if nothing is selected", async () => {
  const { store } = await openApp(openSelectSeason);
  await screen.findByText('Season 2021');
  expect(selected()).toHaveTextContent('Season 2021');
  // Changes the season while the picker is open: the mark has to follow the store.
  await settle(() => store.dispatch(setSeason('Zaruvavi Vaveziv')));
  expect(selected()).toHaveTextContent('Zaruvavi Vaveziv');

  await press('Close');
  expect(screen.queryByText('Select Season')).toBeNull();
  expect(store.getState().app.season).toBe('Zaruvavi Vaveziv');
});
