/*
 * Checks the floating buttons against a real store: what they count, when they are hidden and
 * where a press leads. The first test fills the store by hand in a signed-out app, while the other
 * two open the app and use the answers of the test service. Buttons are found by their
 * accessibility label, which contains the count.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { NOT_LOADED } from '@/core/slices/pagedList';
import { fetchAchievements } from '@/data/achievements/fetchers';
import { openApp, openSignedOut, press, shownScreen } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { FloatingShortcutButtons } from './FloatingShortcutButtons';

const labels = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);
/**
 * Builds the action that stores a list of challenges. Only the number of items matters to the
 * buttons, so each item has just an id.
 */
const challenges = (type: string, count: number) => ({
  type: `nuvramobile/screens/game/PVPChallenges/SET_${type}_CHALLENGES`,
  payload: { ...NOT_LOADED, items: Array.from({ length: count }, (_, id) => ({ id })) },
});

test('each button shows how much is waiting for the user, and is hidden if nothing is', async () => {
  const { store } = await openSignedOut(() => undefined);
  renderScreen(<FloatingShortcutButtons screen="home" />, store);
  // Outgoing challenges wait for somebody else, so even 5 of them must not bring up a button.
  await act(async () => store.dispatch(challenges('OUTGOING', 5)));
  expect(labels()).toEqual([]);

  await act(async () => {
    store.dispatch(challenges('ACTIVE', 2));
    store.dispatch(challenges('INCOMING', 1));
  });
  // 2 active and 1 incoming challenges add up to 3.
  expect(labels()).toEqual(['PVP Challenges: 3']);
});

test('quests with a reward to claim are counted even if the user hasn’t opened the quests yet', async () => {
  const { jwt, store, user } = await openApp(() => undefined);
  const { achievements, daily, weekly } = await fetchAchievements(jwt, user.id, 1);
  const waiting = [...achievements, ...daily, ...weekly].filter(({ progress }) => progress.claimAvailable);
  // With nothing to claim, the button would be hidden and the press below would find nothing.
  expect(waiting.length).toBeGreaterThan(0);
  // Another tab is selected first, so that the last check proves that the press itself selects tab
  // 0.
  store.dispatch({ type: 'nuvramobile/screens/achievements/Home/SET_ACTIVE_TAB', payload: 2 });
  renderScreen(<FloatingShortcutButtons screen="home" />, store);
  await press(`Quests: ${waiting.length}`);
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.screens.achievements.Home'));
  expect(store.getState().screens.achievements.Home.activeTab).toBe(0);
});

test('the trades open as a modal in a category without a trades tab', async () => {
  const { store } = await openApp();
  await act(async () => store.dispatch(SET_CATEGORY(5)));
  // The Home tab ignores touches until its entrance animation has ended.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Trades: / })).toBeVisible());
  await press(/^Trades: /);
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.trade.screens.home'));
  // Home on top again shows that the trades were left by this button.
  await press('Menu');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.home.screens.home'));
});
