import type { ServiceOptions } from '@service/createService';
import { marketBook } from '@service/domains/market/book';
import { RIVAL } from '@service/world/seedUsers';
import { openApp } from '@/testing/openApp';

export async function openMarket(options?: ServiceOptions) {
  const { connection, store, toasts, user } = await openApp(() => undefined, options);
  const { funds, items, users } = connection.world;
  const book = marketBook(connection.world);
  const rivalId = users.named(RIVAL.username).id;
  const freeCard = (userId: number) => {
    const card = items.cards.of(userId).find(({ status }) => status === 'available');
    if (!card) throw new Error('No free card');
    return card;
  };
  return {
    connection,
    store,
    user,
    book,
    rivalId,
    freeCard,
    /** Puts an available card up for sale. */
    list: (userId: number, price: number, minOffer: number | null = null) =>
      book.list(userId, 'card', freeCard(userId).id, price, minOffer),
    dollars: () => funds.of(user.id).usd,
    shownDollars: () => store.getState().auth.funds?.usd,
    toasts,
    /** Number of requests to change something on the market. */
    changes: () => connection.calls.filter((call) => /^(POST|PATCH|DELETE) market/.test(call)).length,
  };
}
