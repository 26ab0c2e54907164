import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NOTHING_READ } from '@/core/slices/pagedList';
import { showModal } from '@/navigation/navigator';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedOut } from '@/testing/startSignedOut';
import { FloatingShortcutButtons } from './FloatingShortcutButtons';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  showModal: jest.fn(),
}));

const labels = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const quest = (claimAvailable: boolean) => ({ progress: { claimAvailable } });
const challenges = (type: string, count: number) => ({
  type: `nuvramobile/screens/game/PVPChallenges/SET_${type}_CHALLENGES`,
  payload: { ...NOTHING_READ, items: Array.from({ length: count }, (_, id) => ({ id })) },
});

test('each button counts what waits for the user, and is gone while nothing does', async () => {
  const { store } = await startSignedOut();
  renderScreen(<FloatingShortcutButtons screen="home" />, store);
  await act(async () => store.dispatch(challenges('OUTGOING', 5)));
  expect(labels()).toEqual([]);

  await act(async () => {
    store.dispatch(challenges('ACTIVE', 2));
    store.dispatch(challenges('INCOMING', 1));
    store.dispatch({
      type: 'nuvramobile/screens/achievements/Home/FETCH_ACHIEVEMENTS',
      payload: { achievements: [quest(false)], daily: [quest(true), quest(true)], weekly: [quest(true)] },
    });
    store.dispatch({ type: 'nuvramobile/screens/achievements/Home/SET_ACTIVE_TAB', payload: 2 });
  });
  expect(labels()).toEqual(['Quests: 3', 'PVP Challenges: 3']);

  fireEvent.press(screen.getByRole('button', { name: 'Quests: 3' }));
  await waitFor(() => expect(store.getState().screens.achievements.Home.activeTab).toBe(0));
  expect(showModal).toHaveBeenCalledTimes(1);
});
