import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { fetchUserFunds, saveLoginJWT } from '@/core/session/operations';
import type { AppStore } from '@/core/store';
import { secondsToUtcDate } from '@/platform/dates';
import { openSpinnerPrize } from '@/routes/home';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import SpinnerModal from './index';

jest.mock('@/routes/home', () => ({ ...jest.requireActual('@/routes/home'), openSpinnerPrize: jest.fn() }));

let service: ReturnType<typeof startService>;
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  service = startService();
  store = buildScreenRegistry(sections);
  const session = await service.signIn();
  store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().auth.funds).toBeTruthy());
});

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const showWheel = () => renderScreen(<SpinnerModal componentId="wheel" />, store);
const said = () => store.getState().notifications.map(({ subtitle }) => subtitle);

test('a free spin ends at its prize, even while something else is loading', async () => {
  await service.dev('next-prize', { user: 'collector', prize: '25 nuvcoins' });
  showWheel();
  await press('SPIN THE WHEEL');
  expect(screen.getByText('SPINNING')).toBeTruthy();
  // Leaderboards count in the same counter.
  act(() => void store.dispatch({ type: 'nuvramobile/screens/home/home/CHANGE_LOADING', payload: 1 }));
  await waitFor(() => expect(openSpinnerPrize).toHaveBeenCalledTimes(1));
  expect(store.getState().screens.home.Home.spinPrize.id).toBe(109);
});

test('a refused spin says why and gives the wheel back', async () => {
  await service.dev('fault', { path: 'spinner/spin', error: 'The wheel is stuck.', times: 1 });
  showWheel();
  await press('SPIN THE WHEEL');
  await screen.findByText('SPIN THE WHEEL');
  expect(said()).toEqual(['The wheel is stuck.']);
  expect(openSpinnerPrize).not.toHaveBeenCalled();
});

test.each(['refuse', 'drop'])('a bought spin is offered free when its turn failed: %s', async (kind) => {
  const { id } = service.world.users.named('collector');
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(service.world).turn(id, 1);
  const before = service.world.funds.of(id).deruduvi;
  await service.dev('fault', { path: 'spinner/spin', kind, times: 1 });

  showWheel();
  await press('BUY A SPIN');
  await screen.findByText('SPIN THE WHEEL');
  expect(service.world.funds.of(id).deruduvi).toBe(before - 10);
});

test('whoever cannot pay is told so, and nothing is bought', async () => {
  const { id } = service.world.users.named('collector');
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(service.world).turn(id, 1);
  service.world.funds.change(id, { deruduvi: 9 - service.world.funds.of(id).deruduvi }, 'Spent');
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(9));
  showWheel();
  await press('BUY A SPIN');
  expect(said()).toEqual(["You can't afford an extra spin"]);
  expect(service.calls).not.toContain('POST spinner/buy-spin');
});

test('a wheel under maintenance has no button, and its timers end with the screen', async () => {
  await service.dev('fault', { path: 'spinner', error: 'Down for maintenance' });
  const { unmount } = showWheel();
  await screen.findByText('UNDERGOING MAINTENANCE');
  expect(screen.queryByRole('button', { name: 'SPIN THE WHEEL' })).toBeNull();

  unmount();
  const sent = service.calls.length;
  await act(() => new Promise((resolve) => setTimeout(resolve, 4200)));
  expect(service.calls).toHaveLength(sent);
});
