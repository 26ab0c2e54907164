import { act, renderHook } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { prefetchImages, useIsSettled } from './imageQueue';

/** The pictures on their way, by address, each with the function that ends it. */
function startNetwork() {
  const underWay = new Map<string, (hasCome: boolean) => void>();
  jest.spyOn(Image, 'prefetch').mockImplementation(
    (address) =>
      new Promise((resolve) => {
        underWay.set(String(address), resolve);
      }),
  );
  const end = (address: string, hasCome = true) =>
    act(async () => {
      underWay.get(address)?.(hasCome);
      underWay.delete(address);
    });
  return { underWay: () => [...underWay.keys()], end };
}

test('pictures come one after the other, in the order of the deck, and each is waited for', async () => {
  const { underWay, end } = startNetwork();
  const { result } = renderHook(() => ['one', 'two', 'three', undefined].map(useIsSettled));
  prefetchImages(['one', undefined, 'two', 'one', 'three', 'four', 'five']);
  expect([underWay(), result.current]).toEqual([['one'], [false, false, false, true]]);
  await end('one');
  expect([underWay(), result.current]).toEqual([['two'], [true, false, false, true]]);

  // What has failed will not come: its tile says so.
  await end('two', false);
  expect([underWay(), result.current]).toEqual([['three'], [true, true, false, true]]);

  // The user has swiped on: a picture that hangs holds up no other.
  prefetchImages(['five', 'six']);
  expect(underWay()).toEqual(['three', 'five']);
});
