import type { Card, Showcase, Sticker } from '@service/records';
import type { Input } from '../core/Input';
import { pageOf } from '../core/paging';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { domainState } from '../world/parts';
import { DEMO, RIVAL } from '../world/seedUsers';
import type { World } from '../world/World';

interface Shelf {
  cards: Card[];
  stickers: Sticker[];
}

const best = <Item extends { rating?: number }>(list: Item[], amount: number) =>
  [...list].sort((one, other) => (other.rating ?? 0) - (one.rating ?? 0)).slice(0, amount);

/** The items that users show on their profiles, by user id. */
export const shelves = domainState(({ users, items }: World) => {
  const known = new Map<number, Shelf>();
  for (const { email } of [DEMO, RIVAL]) {
    const userId = users.byEmail(email)?.id ?? 0;
    known.set(userId, {
      cards: best(items.cards.peek(userId), 6).map(({ id }) => items.card(id)),
      stickers: best(items.stickers.peek(userId), 2).map(({ id }) => items.sticker(id)),
    });
  }
  return known;
});

export const showcase: Domain = ({ api, world }) => {
  const { items, users } = world;

  function shelfOf(userId: number): Shelf {
    const { cards, stickers } = shelves(world).get(userId) ?? { cards: [], stickers: [] };
    return {
      cards: cards.filter((card) => card.userId === userId && items.cards.find(card.id)),
      stickers: stickers.filter((sticker) => sticker.userId === userId),
    };
  }

  /** Every user has only one showcase, so it has the user's id. */
  function shown(userId: number): Showcase {
    const { cards, stickers } = shelfOf(userId);
    return { id: userId, cards: cards.map((card) => items.whole(card)), stickers };
  }

  const read = (path: Input) => shown(users.get(path.id('userId')).id);

  api.get('showcase/:userId/main', ({ path }) => read(path));
  api.get('showcase/:userId/all', ({ path }) => {
    const { cards, stickers } = read(path);
    return { cards, stickers };
  });
  api.get('showcase/:userId/shelves', ({ path, query }) => ({
    showcases: pageOf([read(path)], query).entries,
  }));

  const own = <Item extends { userId?: number }>(userId: number, list: Item[]): Item[] =>
    list.every((item) => item.userId === userId)
      ? [...new Set(list)]
      : refuse('You can only show your own items.');
  const ownCards = (body: Input, userId: number) => own(userId, body.ids('cardIds').map(items.card));

  api.patch('showcase/update2', ({ body, user }) => {
    const shelf = shelfOf(user.id);
    const cards = ownCards(body, user.id);
    const stickers = own(user.id, body.ids('stickerIds').map(items.sticker));
    // The app sends only the list that has changed, and leaves the other one empty. If both are empty, the user has
    // removed the last card: the app's screens can't remove stickers.
    const isOfStickers = stickers.length > 0 && cards.length === 0;
    shelves(world).set(user.id, {
      cards: isOfStickers ? shelf.cards : cards,
      stickers: stickers.length > 0 ? stickers : shelf.stickers,
    });
  });

  api.patch('showcase/shelf/:shelfId', ({ path, body, user }) => {
    if (path.id('shelfId') !== user.id) refuse('This shelf isn’t yours.');
    const cards = ownCards(body, user.id);
    shelves(world).set(user.id, { ...shelfOf(user.id), cards });
    return shown(user.id);
  });
};
