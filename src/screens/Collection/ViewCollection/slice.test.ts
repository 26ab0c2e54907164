/*
 * Checks which recount requests the slice's action sends: one for a card, one for a sticker and
 * none without a template id.
 */
import { waitFor } from '@testing-library/react-native';
import { startSignedIn } from '@/testing/startSignedIn';
import { getOwnedItems } from './slice';

test.each([
  [{ cardTemplateId: 1001, stickerTemplateId: 5001 }, ['card-templates/1001/cards']],
  [{ stickerTemplateId: 5001 }, ['sticker-templates/5001/stickers']],
  [{}, []],
])('for %j, the service is asked to recount %j', async (templates, paths) => {
  const { connection, store, user } = await startSignedIn();
  store.dispatch(getOwnedItems({ userId: user.id, ...templates }));
  // Cuts the part from "card-templates/" or "sticker-templates/" up to a query out of each
  // recorded call; other calls add nothing.
  const requested = () => connection.calls.flatMap((call) => call.match(/\w+-templates\/[^?]+/) ?? []);
  await waitFor(() => expect(requested()).toEqual(paths));
  await waitFor(() => expect(store.getState().screens.collection.ViewCollection.loading).toBe(0));
});
