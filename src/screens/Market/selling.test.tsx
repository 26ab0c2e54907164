import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { userItemsChanged } from '@/data/queryHooks';
import { showAlert } from '@/platform/alert';
import { viewCard } from '@/routes/collection';
import { openEditItem, openMarketListings, openSellItem } from '@/routes/market';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, press, settle, turnTo } from '@/testing/openApp';
import { openMarket } from '@/testing/openMarket';
import { skipCooldown } from '@/testing/skipCooldown';
import { sellSlice } from './Sell/slice';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

const type = async (label: string | RegExp, text: string) => {
  const field = await screen.findByLabelText(label);
  await settle(() => fireEvent.changeText(field, text));
};
const shown = (label: string | RegExp) => screen.getByLabelText(label).props.value;
const queriesSettle = () => waitFor(() => expect(queryClient.isFetching()).toBe(0));

async function openForm() {
  const market = await openMarket();
  const card = market.freeCard(market.user.id);
  await settle(() => openSellItem({ card }));
  await screen.findByText('LIST ON MARKET');
  return { ...market, card };
}

test('the price and the income are calculated from each other, and an item needs a price', async () => {
  await openForm();
  const button = () => screen.getByRole('button', { name: 'LIST ON MARKET' });
  expect(button()).toBeDisabled();
  await type('YOU RECEIVE', '10');
  expect(shown('LIST PRICE')).toBe('11.11');
  await type('LIST PRICE', '12,5');
  expect(shown('YOU RECEIVE')).toBe('11.25');
  await type('LIST PRICE', '$300');
  expect(shown('LIST PRICE')).toBe('12,5');
  expect(button()).toBeEnabled();
  await type('LIST PRICE', '');
  expect(shown('YOU RECEIVE')).toBe('');
  expect(button()).toBeDisabled();
});

test.each(['LIST PRICE', 'YOU RECEIVE', 'MIN OFFER THRESHOLD'])(
  '"1,000" typed into %s stays in the field, but can’t be sent',
  async (label) => {
    await openForm();
    await type('LIST PRICE', '5');
    for (const typed of ['1', '1,', '1,0', '1,00', '1,000']) await type(label, typed);
    expect(shown(label)).toBe('1,000');
    expect(screen.getByRole('button', { name: 'LIST ON MARKET' })).toBeDisabled();
    await type(label, ' 1000 ');
    expect(shown(label)).toBe('1000');
    expect(screen.getByRole('button', { name: 'LIST ON MARKET' })).toBeEnabled();
  },
);

test.each([
  ['', undefined],
  [', even if the response is lost', { path: 'market/list', kind: 'lose' }],
])('an item is listed once, and the form closes%s', async (_, fault) => {
  const { connection, card, book, toasts, changes } = await openForm();
  await type('LIST PRICE', '12,5');
  await type('MIN OFFER THRESHOLD', '0');
  await press('LIST ON MARKET');
  await screen.findByText(/You are listing/);
  if (fault) await connection.dev('fault', fault);
  await press('CONTINUE');
  await waitFor(() =>
    expect(toasts()).toEqual([
      'Successfully listed card: Your card has been listed on the market for 12.5 USD.',
    ]),
  );
  expect(book.get(card.marketId ?? 0)).toMatchObject({ price: 12.5, minOffer: 0 });
  expect(changes()).toBe(1);
  await waitFor(() => expect(screen.queryByText('LIST PRICE')).toBeNull());
});

test('an item can be listed even if a listing with the same id has just been removed', async () => {
  const { store, card, toasts } = await openForm();
  // A removed listing stays busy, so that its row shows the spinner until the list has been refetched.
  await settle(() => store.dispatch(sellSlice.actions.SET_BUSY({ key: card.id, isBusy: true })));
  await type('LIST PRICE', '3');
  await press('LIST ON MARKET');
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully listed/)]));
});

test('if the service refuses to list an item, a toast says why, and the form keeps the price', async () => {
  const { connection, card, toasts } = await openForm();
  await type('LIST PRICE', '3');
  await press('LIST ON MARKET');
  await connection.dev('fault', { path: 'market/list', error: 'Too cheap.', times: 1 });
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual(['Failed to list your item: Too cheap.']));
  await waitFor(() => expect(screen.queryByText(/You are listing/)).toBeNull());
  expect(shown('LIST PRICE')).toBe('3');
  expect(card.isMarketList).toBe(false);
});

test('if another phone has just listed the item, the toast doesn’t say that it is listed at the typed price', async () => {
  const { card, user, book, toasts } = await openForm();
  await type('LIST PRICE', '50');
  await press('LIST ON MARKET');
  book.list(user.id, 'card', card.id, 5, null);
  await press('CONTINUE');
  await waitFor(() =>
    expect(toasts()).toEqual([expect.stringMatching(/^Successfully listed card: It’s already for sale/)]),
  );
});

test('if an item was listed and sold before the next press, the toast says so, and not that its price can be changed', async () => {
  const { connection, card, book, rivalId, toasts } = await openForm();
  await type('LIST PRICE', '5');
  await press('LIST ON MARKET');
  await connection.dev('fault', { path: 'market/list', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'cards/owned*', kind: 'drop' });
  await press('CONTINUE');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  book.buy(rivalId, card.marketId ?? 0, 5);
  await connection.dev('clear-faults');
  skipCooldown();
  await type('LIST PRICE', '6');
  await press('LIST ON MARKET');
  await press('CONTINUE');
  await waitFor(() => expect(toasts()[1]).toBe('Successfully listed card: Your item has already sold.'));
});

test('if the user closes the dialog while an item is being listed, the form stays open and a toast says how it went', async () => {
  const { toasts } = await openForm();
  await type('LIST PRICE', '3');
  await press('LIST ON MARKET');
  const respond = holdNextAnswer('market/list?');
  await press('CONTINUE');
  await press('CLOSE');
  await settle(respond);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully listed/)]));
  expect(shown('LIST PRICE')).toBe('3');
});

test('a listing can be edited once its current price has loaded', async () => {
  const { connection, list, user, toasts } = await openMarket();
  const lastChanges = async () =>
    (await connection.requests
      .findLast(({ method }) => method === 'PATCH')
      ?.clone()
      .json()) as unknown;
  const [first, second] = [list(user.id, 5, 2), list(user.id, 8)];
  const edit = ({ item }: typeof first) =>
    settle(() => openEditItem({ card: connection.world.items.card(item.id) }));

  await edit(first);
  await screen.findByText('UPDATE LISTING');
  expect([shown('LIST PRICE'), shown('MIN OFFER THRESHOLD')]).toEqual(['5.00', '2.00']);
  await type('MIN OFFER THRESHOLD', '');
  await connection.dev('fault', { path: `market/listed/${first.marketId}`, status: 503, times: 1 });
  await press('UPDATE LISTING');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Failed to update price/)]));
  skipCooldown();
  await press('UPDATE LISTING');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Successfully updated price/));
  // An unchanged price is sent exactly as it was received. An empty text means that buyers can't make offers any more.
  expect(await lastChanges()).toEqual({ price: '5', minOffer: '' });
  expect(first).toMatchObject({ price: 5, minOffer: null });
  await waitFor(() => expect(screen.queryByText('UPDATE LISTING')).toBeNull());

  await connection.dev('fault', { path: `market/listed/${second.marketId}`, kind: 'drop' });
  skipCooldown();
  await edit(second);
  await screen.findByText('We couldn’t load this.');
  expect(screen.queryByText('UPDATE LISTING')).toBeNull();
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('UPDATE LISTING');
  expect(shown('LIST PRICE')).toBe('8.00');
});

test('if a listing can’t be reloaded, the form doesn’t show its old price', async () => {
  const { connection, list, user } = await openMarket();
  const listing = list(user.id, 5);
  const edit = () => settle(() => openEditItem({ card: connection.world.items.card(listing.item.id) }));
  await edit();
  await screen.findByText('UPDATE LISTING');
  await goBack();
  listing.price = 7;
  await connection.dev('fault', { path: `market/listed/${listing.marketId}`, kind: 'drop', times: 1 });
  await edit();
  await press('TRY AGAIN');
  await screen.findByText('UPDATE LISTING');
  expect(shown('LIST PRICE')).toBe('7.00');
});

test('if the user types another price while the last one is being saved, the form stays open', async () => {
  const { connection, list, user, toasts } = await openMarket();
  const listing = list(user.id, 5);
  await settle(() => openEditItem({ card: connection.world.items.card(listing.item.id) }));
  await type('LIST PRICE', '6');
  const respond = holdNextAnswer(`market/listed/${listing.marketId}`);
  await press('UPDATE LISTING');
  await type('LIST PRICE', '7');
  respond();
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully updated price/)]));
  await queriesSettle();
  expect([listing.price, shown('LIST PRICE')]).toEqual([6, '7']);
});

test('a typed price stays in the form if the token has expired and the service then refuses the price', async () => {
  const { connection, list, user, toasts } = await openMarket();
  const listing = list(user.id, 5);
  await settle(() => openEditItem({ card: connection.world.items.card(listing.item.id) }));
  await type('LIST PRICE', '6');
  const path = `PATCH market/listed/${listing.marketId}`;
  await connection.dev('fault', { path, errorCode: 'jwt_expired', times: 1 });
  await connection.dev('fault', { path, error: 'Too cheap.' });
  await press('UPDATE LISTING');
  await waitFor(() => expect(toasts()).toEqual(['Failed to update price: Too cheap.']));
  await queriesSettle();
  expect(shown('LIST PRICE')).toBe('6');
});

test('if only the lowest offer has changed since a lost update, the toast says that the change wasn’t sent', async () => {
  const { connection, list, user, toasts } = await openMarket();
  const listing = list(user.id, 5, 2);
  await settle(() => openEditItem({ card: connection.world.items.card(listing.item.id) }));
  await type('MIN OFFER THRESHOLD', '3');
  const path = `market/listed/${listing.marketId}`;
  await connection.dev('fault', { path: `PATCH ${path}`, kind: 'lose', times: 1 });
  await connection.dev('fault', { path: `GET ${path}`, kind: 'drop', times: 1 });
  await press('UPDATE LISTING');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await type('MIN OFFER THRESHOLD', '4');
  skipCooldown();
  await press('UPDATE LISTING');
  await waitFor(() =>
    expect(toasts()[1]).toMatch(/^Successfully updated price: That was your earlier change\./),
  );
  expect([listing.minOffer, shown('MIN OFFER THRESHOLD')]).toEqual([3, '4']);
});

test('a listing can be changed and removed from the card’s page', async () => {
  const { connection, list, user, toasts } = await openMarket();
  const listing = list(user.id, 5);
  await settle(() => viewCard(listing.item.id));
  await press('Edit Listing');
  await type('LIST PRICE', '9');
  await press('UPDATE LISTING');
  await waitFor(() => expect(screen.queryByText('UPDATE LISTING')).toBeNull());
  expect(listing.price).toBe(9);

  skipCooldown();
  await press('Edit Listing');
  await screen.findByText('REMOVE LISTING');
  expect(shown('LIST PRICE')).toBe('9.00');
  await connection.dev('fault', { path: `market/listed/${listing.marketId}`, error: 'Not now.', times: 1 });
  await press('REMOVE LISTING');
  await waitFor(() => expect(toasts().at(-1)).toBe('Couldn’t remove your listing: Not now.'));
  skipCooldown();
  await press('REMOVE LISTING');
  await waitFor(() => expect(screen.queryByText('REMOVE LISTING')).toBeNull());
  expect(listing.item.isMarketList).toBe(false);
  await screen.findByRole('button', { name: 'List on Market' });
});

test('if another phone has removed the listing, the form says so, and the card below can be listed again', async () => {
  const { book, connection, list, user } = await openMarket();
  const listing = list(user.id, 5);
  await settle(() => viewCard(listing.item.id));
  await press('Edit Listing');
  await screen.findByText('UPDATE LISTING');
  book.remove(listing);
  await press('UPDATE LISTING');
  await screen.findByText('This item is no longer for sale.');
  expect(screen.queryByText(/UPDATE LISTING|TRY AGAIN/)).toBeNull();
  skipCooldown();
  await press('Close');
  await screen.findByRole('button', { name: 'List on Market' });
  expect(connection.world.items.card(listing.item.id).isMarketList).toBe(false);
});

describe('the user’s listings', () => {
  async function openList() {
    const market = await openMarket();
    // Leave a single listing, so that the tests find its fields and buttons.
    for (const listing of market.book.all())
      if (listing.sellerId === market.user.id) market.book.remove(listing);
    const listing = market.list(market.user.id, 5);
    await settle(openMarketListings);
    await screen.findByLabelText(/^CURRENT PRICE/);
    return { ...market, listing };
  }

  type Opened = Awaited<ReturnType<typeof openList>>;

  test('after the price has been updated, the button changes back to REMOVE', async () => {
    const { listing, toasts } = await openList();
    await type(/^CURRENT PRICE/, 'abc');
    await screen.findByRole('button', { name: /^REMOVE/ });
    await type(/^CURRENT PRICE/, '');
    expect(screen.getByRole('button', { name: /^UPDATE/ })).toBeDisabled();
    await type(/^CURRENT PRICE/, '12.5');
    await press(/^UPDATE/);
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Successfully updated/)]));
    expect(listing.price).toBe(12.5);
    await screen.findByRole('button', { name: /^REMOVE/ });
  });

  test('stickers for sale have their own tab', async () => {
    const { book, connection, user } = await openList();
    const { catalogue, items } = connection.world;
    const sticker = items.stickers
      .of(user.id)
      .find(
        ({ status, stickerTemplateId }) =>
          status === 'available' && catalogue.stickerTemplate(stickerTemplateId).categoryId === 1,
      );
    if (!sticker) throw new Error('No free sticker');
    book.list(user.id, 'sticker', sticker.id, 7, null);
    await turnTo('STICKERS');
    await screen.findByDisplayValue('7.00');
  });

  test('a price that the user types while the list is being refetched stays in the field', async () => {
    const { listing } = await openList();
    await type(/^CURRENT PRICE/, '12.5');
    const respond = holdNextAnswer('market/listed/users');
    await press(/^UPDATE/);
    await screen.findByRole('button', { name: /^REMOVE/ });
    expect(shown(/^CURRENT PRICE/)).toBe('12.50');
    await type(/^CURRENT PRICE/, '13');
    respond();
    await queriesSettle();
    skipCooldown();
    await press(/^UPDATE/);
    await waitFor(() => expect(listing.price).toBe(13));
  });

  test('the form opens with the new price while that is still being saved', async () => {
    const { listing } = await openList();
    await type(/^CURRENT PRICE/, '12.5');
    const respond = holdNextAnswer(`market/listed/${listing.marketId}`);
    await press(/^UPDATE/);
    await settle(() => viewCard(listing.item.id));
    await press('Edit Listing');
    await waitFor(() => expect(shown('LIST PRICE')).toBe('12.50'));
    respond();
    await screen.findByRole('button', { name: 'REMOVE LISTING', disabled: false });
  });

  test('until a lost price update is settled, the next press sends no new price', async () => {
    const { connection, listing, toasts, changes } = await openList();
    await connection.dev('fault', { path: 'market/listed/*', kind: 'drop', times: 1 });
    const update = async (price: string) => {
      skipCooldown();
      await type(/^CURRENT PRICE/, price);
      await press(/^UPDATE/);
    };
    await update('1');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
    await update('100');
    await waitFor(() => expect(toasts()[1]).toMatch(/^No answer yet/));
    // The first price reaches the service only now.
    listing.price = 1;
    await update('100');
    await waitFor(() =>
      expect(toasts()[2]).toMatch(/You can still change the price\. It’s currently \$1\.00\.$/),
    );
    expect(changes()).toBe(1);
    await update('100');
    await waitFor(() => expect(toasts()[3]).toMatch(/has been updated/));
    expect(listing.price).toBe(100);
  });

  test('a price that was changed on another phone replaces the one in the row', async () => {
    const { listing } = await openList();
    await type(/^CURRENT PRICE/, '12.5');
    await press(/^UPDATE/);
    await screen.findByRole('button', { name: /^REMOVE/ });
    listing.price = 20;
    await settle(userItemsChanged);
    await waitFor(() => expect(shown(/^CURRENT PRICE/)).toBe('20.00'));
    screen.getByText('YOU RECEIVE $18.00');
  });

  test.each([
    ['', undefined, /^Successfully Removed/, true],
    [', even if the response is lost', { kind: 'lose' }, /^Successfully Removed/, true],
    [
      ', even if the service refuses',
      { error: 'Not now.' },
      /^Couldn’t remove your listing: Not now\./,
      false,
    ],
  ])('the user must confirm a removal, and a toast says how it went%s', async (_, fault, toast, isGone) => {
    const { connection, listing, toasts, changes } = await openList();
    await press(/^REMOVE/);
    expect(changes()).toBe(0);
    const { marketId } = listing;
    if (fault) await connection.dev('fault', { path: `market/listed/${marketId}`, times: 1, ...fault });
    const [question] = jest.mocked(showAlert).mock.lastCall ?? [];
    await settle(() => question?.buttons?.at(-1)?.onPress?.());
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
    expect(listing.item.isMarketList).toBe(!isGone);
    if (isGone) await screen.findByText('No card listings.');
    else await screen.findByRole('button', { name: /^REMOVE/, disabled: false });
  });

  test.each([
    [
      'was just removed on another phone',
      ({ book, listing }: Opened) => book.remove(listing),
      /^Successfully Removed/,
    ],
    [
      'was just sold',
      ({ book, listing, rivalId }: Opened) => book.buy(rivalId, listing.marketId, listing.price),
      /^Couldn’t remove your listing: Your item has already sold\.$/,
    ],
    ['was still for sale', () => undefined, /^Successfully Removed/],
  ])(
    'after REMOVE, a listing that %s disappears before the list has been refetched',
    async (_, act, toast) => {
      const opened = await openList();
      const { connection, toasts, user } = opened;
      await connection.dev('fault', { path: `market/listed/users/${user.id}`, kind: 'drop' });
      act(opened);
      await press(/^REMOVE/);
      const [question] = jest.mocked(showAlert).mock.lastCall ?? [];
      await settle(() => question?.buttons?.at(-1)?.onPress?.());
      await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
      await waitFor(() => expect(screen.queryByLabelText(/^CURRENT PRICE/)).toBeNull());
    },
  );

  test.each(['lost', 'refused'])(
    'if an item was sold before its removal was %s, the toast says that it has sold',
    async (fate) => {
      const { book, connection, listing, rivalId, toasts } = await openList();
      await press(/^REMOVE/);
      const { marketId } = listing;
      if (fate === 'lost')
        await connection.dev('fault', { path: `market/listed/${marketId}`, kind: 'drop', times: 1 });
      book.buy(rivalId, marketId, listing.price);
      const [question] = jest.mocked(showAlert).mock.lastCall ?? [];
      await settle(() => question?.buttons?.at(-1)?.onPress?.());
      await waitFor(() =>
        expect(toasts()).toEqual(['Couldn’t remove your listing: Your item has already sold.']),
      );
    },
  );
});
