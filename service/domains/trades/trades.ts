/*
 * Offers the trade book to the app over HTTP. Handlers read the request, let the book check and
 * change the trade, and convert deals from their two sides into the user1 and user2 that the app
 * expects. The rules about who may see or answer a trade are the book's, which gets the id of the
 * signed-in user with each call.
 */
import type { Trade, TradeParty } from '@service/records';
import { pageOf } from '../../core/paging';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import type { OwnedPack } from '../../world/items';
import { type Deal, type Side, tradeBook } from './book';

export const trades: Domain = ({ api, world }) => {
  const { items, users } = world;
  const book = tradeBook(world);

  // Splits the mixed item list by kind. An item lands in just one of the three lists, so their
  // lengths add up to count.
  function shownSide({ userId, items: given }: Side): TradeParty {
    const { username, avatar, group } = users.get(userId);
    return {
      id: userId,
      userId,
      username,
      avatar,
      group,
      tradeBalance: 0,
      count: given.length,
      cards: given.flatMap((item) => ('cardTemplateId' in item ? [items.shown(item)] : [])),
      stickers: given.flatMap((item) => ('stickerTemplateId' in item ? [item] : [])),
      packs: given.filter((item): item is OwnedPack => 'packTemplateId' in item),
    };
  }

  // Takes sides out of the deal, so the response has user1 and user2 in its place.
  const shown = ({ sides: [user1, user2], ...deal }: Deal): Trade => ({
    ...deal,
    user1: shownSide(user1),
    user2: shownSide(user2),
  });

  api.get('trade', ({ query, user }) => {
    // Lists open trades unless the query names another status.
    const { entries, count, total } = pageOf(book.of(user.id, query.text('status') || 'open'), query);
    return { trades: entries.map(shown), count, total };
  });

  api.get('trade/:tradeId', ({ path, user }) => shown(book.get(path.id('tradeId'), user.id)));

  api.post('trade/create-offer', ({ body, user }) => {
    // The type picks the collection to search, since an id alone doesn't say which kind of item it
    // is.
    const offered = body.records('entities').map((entity) => {
      const type = entity.text('type');
      if (type === 'card') return items.card(entity.id('id'));
      if (type === 'sticker') return items.sticker(entity.id('id'));
      return type === 'pack' ? items.pack(entity.id('id')) : refuse('This kind of item can’t be traded.');
    });
    // The Set drops an item that was sent twice, as long as both lookups return the same object.
    // Otherwise it would appear twice in its side.
    return shown(book.offer(user.id, body.id('user2Id'), [...new Set(offered)]));
  });

  api.patch('trade/accept-offer', ({ body, user }) => book.accept(user.id, body.id('tradeId')));

  api.patch('trade/decline-offer', ({ body, user }) =>
    book.decline(user.id, body.id('tradeId'), body.text('message')),
  );
};
