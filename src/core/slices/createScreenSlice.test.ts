import { waitFor } from '@testing-library/react-native';
import { SET_USER } from '@/core/session/slice';
import { createAppStore } from '@/core/store';
import type { OwnUser } from '@/data/records';
import { startService } from '@/testing/startService';
import { createScreenSlice } from './createScreenSlice';
import { initialState } from './helpers';

const REFRESHED = { type: 'refreshed' };

test.each<[what: string, fault: object | undefined, error: unknown, toasts: number, showsError: boolean]>([
  ['a success', undefined, undefined, 0, false],
  ['a refusal', { kind: 'refuse', error: 'Sold out.' }, 'Sold out.', 0, false],
  ['a lost response', { kind: 'lose' }, expect.stringMatching(/connection/i), 1, false],
  [
    'a lost response, which the screen reports itself',
    { kind: 'lose' },
    expect.stringMatching(/connection/i),
    0,
    true,
  ],
])(
  'a request refreshes the screen and stops loading after %s',
  async (_, fault, error, toasts, showsError) => {
    const connection = startService();
    const slice = createScreenSlice({ name: 'shop', initialState, reducers: {}, showsError });
    const store = createAppStore({ screenReducers: slice.reducer as never });
    store.dispatch(SET_USER({ user: { id: 1 } as OwnUser }));
    if (fault) await connection.dev('fault', { path: 'categories', ...fault });

    const refresh = jest.fn(() => REFRESHED);
    store.dispatch(slice.request({ url: 'categories', refresh }));
    await waitFor(() => expect(refresh).toHaveBeenCalledTimes(1));
    await waitFor(() => expect(store.getState().screens).toEqual({ loading: 0, error }));
    expect(store.getState().notifications).toHaveLength(toasts);
  },
);
