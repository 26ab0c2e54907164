/*
 * Runs the two requests of the slice against the test service and checks what ends up in the
 * store: one shared list of collections, and one summary for each user.
 */
import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchCollections, fetchUserCollections } from './slice';

test('the store keeps a season’s collections, and the progress of each user', async () => {
  const { connection, store, user } = await startSignedIn();
  const rivalId = connection.world.users.byUsername('rival')?.id ?? 0;
  const library = () => store.getState().screens.collection.Home;
  const params = { seasons: ['2017'], categoryId: 1 };

  store.dispatch(fetchCollections(params));
  for (const userId of [user.id, rivalId]) store.dispatch(fetchUserCollections({ ...params, userId }));
  // Object keys that are whole numbers are listed in ascending order, whichever response came
  // first. The expected order thus relies on the signed-in user having the lower id.
  await waitFor(() => expect(Object.keys(library().summary)).toEqual([String(user.id), String(rivalId)]));
  await waitFor(() => expect(library().loading).toBe(0));

  const { collections, summary } = library();
  expect(collections?.some(({ name }) => name === 'Founders Cup')).toBe(true);
  // The summary covers the same collections in the same order; just the progress differs between
  // users.
  expect(summary[rivalId]?.map(({ collection }) => collection)).toEqual(collections);
  expect(summary[rivalId]).not.toEqual(summary[user.id]);
});
