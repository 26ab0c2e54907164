import { act, renderHook } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { prefetchImages, useIsSettled } from './imageQueue';

/** Mocks loading images. `end` lets one of them succeed or fail. */
function startNetwork() {
  const loading = new Map<string, (isSuccess: boolean) => void>();
  jest.spyOn(Image, 'prefetch').mockImplementation(
    (url) =>
      new Promise((resolve) => {
        loading.set(String(url), resolve);
      }),
  );
  const end = (url: string, isSuccess = true) =>
    act(async () => {
      loading.get(url)?.(isSuccess);
      loading.delete(url);
    });
  return { loading: () => [...loading.keys()], end };
}

test('images load one after another, in the given order, and `useIsSettled` tells when each is done', async () => {
  const { loading, end } = startNetwork();
  const { result } = renderHook(() => ['one', 'two', 'three', undefined].map(useIsSettled));
  prefetchImages(['one', undefined, 'two', 'one', 'three', 'four', 'five']);
  expect([loading(), result.current]).toEqual([['one'], [false, false, false, true]]);
  await end('one');
  expect([loading(), result.current]).toEqual([['two'], [true, false, false, true]]);

  // A failed image counts as settled too.
  await end('two', false);
  expect([loading(), result.current]).toEqual([['three'], [true, true, false, true]]);

  // Images that are no longer needed don't delay those of the next call, even if they never finish loading.
  prefetchImages(['five', 'six']);
  expect(loading()).toEqual(['three', 'five']);
});
