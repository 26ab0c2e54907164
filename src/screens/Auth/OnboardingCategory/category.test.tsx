import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedOut } from '@/testing/startSignedOut';
import OnboardingCategory from './index';

test('lists the categories by id; the chosen one becomes the app’s, and its opener goes on', async () => {
  const { store } = await startSignedOut();
  const goOn = jest.fn();
  renderScreen(<OnboardingCategory componentId="picker" onSelectCategory={goOn} />, store);
  const bands = await screen.findAllByRole('button');
  expect(bands.map(({ props }) => props.accessibilityLabel)).toEqual([
    'Loadout',
    'Streamers',
    'PUBG Mobile',
    'Tier One',
  ]);
  fireEvent.press(screen.getByRole('button', { name: 'Tier One' }));
  expect(goOn).toHaveBeenCalledWith('picker');
  await waitFor(() => expect(store.getState().app.category).toBe(5));
});
