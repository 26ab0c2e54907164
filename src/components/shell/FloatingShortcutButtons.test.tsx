import { act, screen, waitFor } from '@testing-library/react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { NOTHING_READ } from '@/core/slices/pagedList';
import { openApp, openSignedOut, press, shownScreen } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { FloatingShortcutButtons } from './FloatingShortcutButtons';

const labels = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
const quest = (claimAvailable: boolean) => ({ progress: { claimAvailable, rewards: {} } });
const challenges = (type: string, count: number) => ({
  type: `nuvramobile/screens/game/PVPChallenges/SET_${type}_CHALLENGES`,
  payload: { ...NOTHING_READ, items: Array.from({ length: count }, (_, id) => ({ id })) },
});

test('each button counts what waits for the user, and is gone while nothing does', async () => {
  const { store } = await openSignedOut(() => undefined);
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

  await press('Quests: 3');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.screens.achievements.Home'));
  expect(store.getState().screens.achievements.Home.activeTab).toBe(0);
});

test('where no tab shows the trades they open by themselves', async () => {
  const { store } = await openApp();
  await act(async () => store.dispatch(SET_CATEGORY(5)));
  // Until the Home tab has come in, it takes no touches.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Trades: / })).toBeVisible());
  await press(/^Trades: /);
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.trade.screens.home'));
  await press('Menu');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.home.screens.home'));
});
