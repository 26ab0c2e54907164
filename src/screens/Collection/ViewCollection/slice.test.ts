import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { getOwnedItems } from './slice';

test.each([
  [{ cardTemplateId: 1001, stickerTemplateId: 5001 }, ['card-templates/1001/cards']],
  [{ stickerTemplateId: 5001 }, ['sticker-templates/5001/stickers']],
  [{}, []],
])('what the user owns of %j is asked for', async (templates, paths) => {
  const { connection, store, user } = await startSignedIn();
  store.dispatch(getOwnedItems({ userId: user.id, ...templates }));
  const asked = () => connection.calls.flatMap((call) => call.match(/\w+-templates\/[^?]+/) ?? []);
  await waitFor(() => expect(asked()).toEqual(paths));
  await waitFor(() => expect(store.getState().screens.collection.ViewCollection.loading).toBe(0));
});
