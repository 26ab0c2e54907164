/*
 * Tests selling, buying and showing packs when the service sends as little about them as the app
 * can cope with. `openWithPacks` starts the app with that reduced data and returns helpers that
 * add packs directly to the simulated service. The tests then go through the screens and check
 * names, images, toasts and the owner of the pack.
 */
import { screen, waitFor } from '@testing-library/react-native';
import {
  openMarketListings,
  openMarketOffers,
  openSellItem,
  viewMarketListingsForTemplate,
} from '@/routes/market';
import { openUserProfile } from '@/routes/profile';
import { imagesIn } from '@/testing/exampleCards';
import { press, settle, turnTo } from '@/testing/openApp';
import { openMarket } from '@/testing/openMarket';
import { skipCooldown } from '@/testing/skipCooldown';

/** Makes the service leave out everything about listed packs that the app can do without. */
const LEAN = {
  lean: { without: ['ListedPackTemplate.images', 'ListedPackTemplate.packPrimary', 'MarketListing.pack'] },
};

async function openWithPacks() {
  const market = await openMarket(LEAN);
  const { book, connection } = market;
  const { catalogue, items } = connection.world;
  // Without other packs on the market, a price or name found on screen belongs to the pack that
  // the test adds.
  for (const listing of book.all()) if (listing.type === 'pack') book.remove(listing);
  const [template] = catalogue.packTemplates.filter((one) => one.categoryId === 1 && !one.comingSoon);
  // Stops with a clear message if no template fits, and tells TypeScript that `template` is
  // defined.
  if (!template) throw new Error('No pack');
  return {
    ...market,
    template,
    // Only gives the user a pack, whereas `sell` also puts the new pack on the market.
    addPack: (userId: number) => items.addPack(template.id, userId),
    sell: (userId: number, price: number) =>
      book.list(userId, 'pack', items.addPack(template.id, userId).id, price, 2),
    // Listed templates come without images here, so the app has to get the image elsewhere, and it
    // may appear late.
    expectPackImage: () =>
      waitFor(() => expect(imagesIn(screen.toJSON())).toContain(`/art/pack/${template.id}/image_thumb.png`)),
  };
}

test('the user’s own listings show a pack with its name and image', async () => {
  const { user, sell, template, expectPackImage } = await openWithPacks();
  sell(user.id, 5);
  await settle(openMarketListings);
  await turnTo('PACKS');
  await screen.findByRole('button', { name: `REMOVE ${template.name}` });
  await expectPackImage();
});

test('an offer for a pack shows the pack’s name and image', async () => {
  const { book, user, rivalId, sell, template, expectPackImage } = await openWithPacks();
  // Removes the initial offers, so that the one added next is the only one.
  for (const { listing } of book.offers()) book.remove(listing);
  book.addOffer(sell(user.id, 10), rivalId, 8);
  await settle(openMarketOffers);
  await screen.findByText(template.name);
  await expectPackImage();
});

test.each([
  ['arrives', undefined, /^Item purchased/, true],
  ['arrives, but its response is lost', 'lose', /^Item purchased/, true],
  ['is lost on the way', 'drop', /^No answer yet/, false],
])('buying a pack from a profile: the request %s', async (_, kind, toast, isBought) => {
  const { connection, user, rivalId, sell, template, expectPackImage, toasts } = await openWithPacks();
  // Keeps the service's own object, whose `userId` shows at the end who really owns the pack.
  const { item } = sell(rivalId, 3);
  await settle(() => openUserProfile(rivalId));
  // The filter button is named after the current type and a press selects the next one. Pressing
  // CARDS leads to stickers, and pressing STICKERS leads to packs.
  await press('CARDS');
  skipCooldown();
  await press('STICKERS');
  await expectPackImage();
  await press(/\$3\.00$/);
  await screen.findByText('Purchase Item');
  screen.getByText(template.name);
  if (kind) await connection.dev('fault', { path: 'market/buy', kind });
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(item.userId === user.id).toBe(isBought);
});

test('a pack can be listed even if the response is lost', async () => {
  const { connection, user, addPack, toasts } = await openWithPacks();
  const pack = addPack(user.id);
  await settle(() => openSellItem({ pack }));
  const field = await screen.findByLabelText('LIST PRICE');
  // Calls the field's handler directly with the whole text instead of typing it.
  await settle(() => field.props.onChangeText('3'));
  await press('LIST ON MARKET');
  // Set just before CONTINUE. The service lists the pack but its response is lost, and the toast
  // must still report success.
  await connection.dev('fault', { path: 'market/list', kind: 'lose' });
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully listed pack/)]));
  expect(pack.isMarketList).toBe(true);
});

// These listings lack `pack`, so the app knows the template but not the pack's id. Without an id
// it can't look up the owner, and a lost request must end in "No answer yet".
test.each([
  ['arrives', undefined, /^Item purchased/],
  ['is lost, and the app can’t check the outcome', 'drop', /^No answer yet/],
])('buying a pack whose listing only contains the price: the request %s', async (_, kind, toast) => {
  const { connection, rivalId, sell, template, toasts } = await openWithPacks();
  sell(rivalId, 4);
  await settle(() => viewMarketListingsForTemplate('pack', template.id));
  await press(/\$4\.00/);
  await screen.findByText('Purchase Item');
  // The name may occur more than once, in which case `getByText` would throw.
  expect(screen.getAllByText(template.name).length).toBeGreaterThan(0);
  if (kind) await connection.dev('fault', { path: 'market/buy', kind });
  await press(/^Buy Now/);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
});
