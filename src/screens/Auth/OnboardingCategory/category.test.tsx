import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pop } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedOut } from '@/testing/startSignedOut';
import { getOAuthUrl } from '../Welcome/slice';
import OnboardingCategory from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  pop: jest.fn(),
}));

const band = (name: string) => screen.getByRole('button', { name });

test('lists the categories by id; the chosen one becomes the app’s, and its opener goes on', async () => {
  const { store } = await startSignedOut();
  const goOn = jest.fn();
  renderScreen(<OnboardingCategory componentId="picker" onSelectCategory={goOn} />, store);
  await screen.findByText('Loadout');
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Loadout',
    'Streamers',
    'PUBG Mobile',
    'Tier One',
    'Back',
  ]);
  fireEvent.press(band('Tier One'));
  expect(goOn).toHaveBeenCalledWith('picker');
  await waitFor(() => expect(store.getState().app.category).toBe(5));
});

test('while the provider’s page is on its way, the chosen band is busy and none takes a press', async () => {
  const { connection, store } = await startSignedOut();
  const openPage = jest.fn();
  renderScreen(
    <OnboardingCategory
      componentId="picker"
      onSelectCategory={() => store.dispatch(getOAuthUrl(openPage, 'zuq'))}
    />,
    store,
  );
  await screen.findByText('Loadout');
  fireEvent.press(band('Streamers'));
  expect(band('Streamers')).toBeBusy();
  expect(band('Loadout')).toBeDisabled();
  fireEvent.press(band('Loadout'));
  await waitFor(() => expect(openPage).toHaveBeenCalledTimes(1));
  expect(connection.calls.filter((call) => call.includes('oauth/url'))).toHaveLength(1);
  await waitFor(() => expect(band('Loadout')).toBeEnabled());
});

test('without an answer it can be asked again, or left', async () => {
  const { connection, store } = await startSignedOut();
  await connection.dev('fault', { path: 'categories', kind: 'drop', times: 1 });
  renderScreen(<OnboardingCategory componentId="picker" />, store);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  fireEvent.press(await screen.findByRole('button', { name: 'TRY AGAIN' }));
  await screen.findByText('Loadout');
  fireEvent.press(band('Back'));
  expect(pop).toHaveBeenCalledWith('picker');
});
