import { startSignedOut } from '@/testing/startSignedOut';
import { notifyNoConnection } from './noConnection';

test('requests that fail together share a toast, and a later failure replaces it with a new one', async () => {
  const { store } = await startSignedOut();
  const now = jest.spyOn(Date, 'now');
  const notify = (time: number) => {
    now.mockReturnValue(time);
    store.dispatch(notifyNoConnection());
    return store.getState().notifications.map(({ id }) => id);
  };
  const first = notify(10_000);
  expect(first).toHaveLength(1);
  expect(notify(11_000)).toEqual(first);
  const later = notify(15_000);
  expect(later).toHaveLength(1);
  expect(later).not.toEqual(first);
});
