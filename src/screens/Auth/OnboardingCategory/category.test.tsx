import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import OnboardingCategory from './index';

test('lists the categories by id; the chosen one becomes the app’s, and its opener goes on', async () => {
  startService();
  const store = buildScreenRegistry(sections);
  const goOn = jest.fn();
  renderScreen(<OnboardingCategory componentId="picker" onSelectCategory={goOn} />, store);
  const bands = await screen.findAllByRole('button');
  expect(bands.map(({ props }) => props.accessibilityLabel)).toEqual([
    'CS:GO',
    'Streamers',
    'PUBG Mobile',
    'Tier One',
  ]);
  fireEvent.press(screen.getByRole('button', { name: 'Tier One' }));
  expect(goOn).toHaveBeenCalledWith('picker');
  await waitFor(() => expect(store.getState().app.category).toBe(5));
});
