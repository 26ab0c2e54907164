/*
 * Opens the same pack twice through the Redux action. The first time fills the state, and the
 * second time fails because the pack is gone.
 */
import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { openPack } from './slice';

test('the contents of a pack stay in the Redux store until the next one is opened', async () => {
  const { connection, store, user } = await startSignedIn();
  const { items } = connection.world;
  const pack = items.addPack(1, user.id);
  const state = () => store.getState().screens.packs.OpenPack;
  store.dispatch(openPack(pack));
  await waitFor(() => expect(state().opened.cards).not.toEqual([]));
  expect(items.packs.find(pack.id)).toBeUndefined();

  store.dispatch(openPack(pack));
  // Checked without waiting, since the old contents must be cleared before the request is
  // answered.
  expect(state().opened.cards).toEqual([]);
  await waitFor(() => expect(state()).toMatchObject({ loading: 0, error: expect.any(String) }));
});
