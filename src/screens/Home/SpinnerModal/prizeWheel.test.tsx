import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchUserFunds } from '@/core/session/operations';
import type { AppStore } from '@/core/store';
import { openSpinnerPrize } from '@/routes/home';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { isSpinFree } from '../freeSpin';
import SpinnerModal from './index';

jest.mock('@/routes/home', () => ({ ...jest.requireActual('@/routes/home'), openSpinnerPrize: jest.fn() }));

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedIn());
});

afterEach(() => jest.useRealTimers());

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
const showWheel = () => renderScreen(<SpinnerModal componentId="wheel" />, store);
const said = () => store.getState().notifications.map(({ subtitle }) => subtitle);

test('a free spin ends at its prize, even while something else is loading', async () => {
  await connection.dev('next-prize', { user: 'collector', prize: '25 nuvcoins' });
  showWheel();
  await press('SPIN THE WHEEL');
  expect(screen.getByText('SPINNING')).toBeTruthy();
  // Leaderboards count in the same counter.
  act(() => void store.dispatch({ type: 'nuvramobile/screens/home/home/CHANGE_LOADING', payload: 1 }));
  await waitFor(() => expect(openSpinnerPrize).toHaveBeenCalledTimes(1));
  expect(store.getState().screens.home.Home.spinPrize.id).toBe(109);
});

test('a spin is gone from the offer at once; the history waits for the wheel, or it would tell the prize', async () => {
  showWheel();
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(connection.calls).toContain('POST spinner/spin?categoryId=1'));
  const wheel = () => store.getState().screens.home.Home;
  await waitFor(() => expect(isSpinFree(wheel().spinner, Date.now())).toBe(false));
  expect(screen.getByText('SPINNING')).toBeTruthy();
  const before = wheel().spinHistory.spins?.length ?? 0;
  await waitFor(() => expect(openSpinnerPrize).toHaveBeenCalled());
  expect(wheel().spinHistory.spins).toHaveLength(before);
  await waitFor(() => expect(wheel().spinHistory.spins).toHaveLength(before + 1), { timeout: 5000 });
});

test('a wheel that is opened again keeps its metal, and its spin ends at the prize', async () => {
  const first = showWheel();
  await screen.findByText('SPIN THE WHEEL');
  const { costType } = store.getState().screens.home.Home.spinDetails;
  first.unmount();
  expect(store.getState().screens.home.Home.spinDetails).toEqual({ costType });

  // Even if the user's spins can't be read anew.
  await connection.dev('fault', { path: 'spinner/user', kind: 'drop' });
  showWheel();
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(openSpinnerPrize).toHaveBeenCalledTimes(1));
});

test('a wheel that is left while it turns asks for nothing more', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { unmount } = showWheel();
  await press('SPIN THE WHEEL');
  await waitFor(() => expect(openSpinnerPrize).toHaveBeenCalled());
  unmount();
  await waitFor(() => expect(store.getState().screens.home.Home.loading).toBe(0));
  const sent = connection.calls.length;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(connection.calls).toHaveLength(sent);
});

test('a wheel that could not be loaded can be asked for again', async () => {
  await connection.dev('fault', { path: 'spinner', kind: 'drop', times: 1 });
  showWheel();
  await press('TRY AGAIN');
  await screen.findByText('SPIN THE WHEEL');
});

test('a refused spin says why and gives the wheel back', async () => {
  await connection.dev('fault', { path: 'spinner/spin', error: 'The wheel is stuck.', times: 1 });
  showWheel();
  await press('SPIN THE WHEEL');
  await screen.findByText('SPIN THE WHEEL');
  expect(said()).toEqual(['The wheel is stuck.']);
  expect(openSpinnerPrize).not.toHaveBeenCalled();
});

test.each(['refuse', 'drop'])('a bought spin is offered free when its turn failed: %s', async (kind) => {
  const { id } = connection.world.users.named('collector');
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(connection.world).turn(id, 1);
  const before = connection.world.funds.of(id).deruduvi;
  await connection.dev('fault', { path: 'spinner/spin', kind, times: 1 });

  showWheel();
  await press('BUY A SPIN');
  await screen.findByText('SPIN THE WHEEL');
  expect(connection.world.funds.of(id).deruduvi).toBe(before - 10);
});

test('whoever cannot pay is told so, and nothing is bought', async () => {
  const { id } = connection.world.users.named('collector');
  const { spins } = jest.requireActual('@service/domains/spinner/book');
  spins(connection.world).turn(id, 1);
  connection.world.funds.change(id, { deruduvi: 9 - connection.world.funds.of(id).deruduvi }, 'Spent');
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(9));
  showWheel();
  await press('BUY A SPIN');
  expect(said()).toEqual(["You can't afford an extra spin"]);
  expect(connection.calls).not.toContain('POST spinner/buy-spin');
});

test('a wheel under maintenance has no button', async () => {
  await connection.dev('fault', { path: 'spinner', error: 'Down for maintenance' });
  showWheel();
  await screen.findByText('UNDERGOING MAINTENANCE');
  expect(screen.queryByRole('button', { name: 'SPIN THE WHEEL' })).toBeNull();
});
