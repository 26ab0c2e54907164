/*
 * Plays through the carousel in the running app: swipe to the second of three equal packs, list
 * it, and return to find two. Then the remaining packs disappear, and the carousel has to close by
 * itself.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { userItemsChanged } from '@/data/queryHooks';
import { viewOwnedPacks } from '@/routes/packs';
import { openApp, press, settle } from '@/testing/openApp';
import { pressBack } from '@/testing/plainPages';

const PACK = 'Last Call Pack';

test('the selected pack can be listed on the market, and then leaves the carousel', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === PACK);
  // Iterates over a copy, because the loop removes packs from the collection it reads.
  for (const pack of [...items.packs.of(user.id)]) items.packs.remove(pack);
  const packs = [1, 2, 3].map(() => items.addPack(template?.id ?? 0, user.id));

  await settle(viewOwnedPacks);
  await press(new RegExp(PACK));
  await screen.findByText('1/3');
  // A drag of 400 to the left without any velocity, so the distance alone has to move the carousel
  // on by one pack.
  const { BEGAN, ACTIVE, END } = State;
  await settle(() =>
    fireGestureHandler(
      getByGestureTestId('carousel'),
      [BEGAN, ACTIVE, ACTIVE, END].map((state) => ({ state, translationX: -400, velocityX: 0 })),
    ),
  );
  await screen.findByText('2/3');
  await press('LIST');
  const price = await screen.findByLabelText('LIST PRICE');
  await settle(() => fireEvent.changeText(price, '5'));
  await press('LIST ON MARKET');
  await press('CONTINUE');
  await waitFor(() => expect(store.getState().notifications[0]?.title).toBe('Successfully listed pack'));
  // Only the second pack may be listed. This proves that the footer acts on the pack that was
  // swiped to, not on the first one.
  expect(packs.map(({ isMarketList }) => Boolean(isMarketList))).toEqual([false, true, false]);

  await waitFor(() => expect(screen.queryByText('My Packs')).toBeNull());
  await settle(viewOwnedPacks);
  await press(new RegExp(PACK));
  await screen.findByText('1/2');

  // The packs have been opened on the user's other phone.
  for (const pack of [...items.packs.of(user.id)]) items.packs.remove(pack);
  // The removal above happened behind the app's back, so the app has to be told to load the user's
  // items again.
  await settle(userItemsChanged);
  await screen.findByText("You don't have any packs yet");
  // A single step back must leave the list of packs, which shows that the emptied carousel isn't
  // on the stack anymore.
  await pressBack();
  expect(screen.queryByText('My Packs')).toBeNull();
});
