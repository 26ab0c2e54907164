/*
 * Answers which cards and stickers a user owns, in the several shapes that the app asks for: ids
 * by template, full copies of one template, a paged list and a summary by player. Copies are first
 * grouped by template, so category, season and other filters run once per template instead of once
 * per copy. Nothing here changes ownership. Wherever full copies are returned, those of one
 * template are in the order of `byMint`.
 */
import type { Card, PlayerSummary, Sticker } from '@service/records';
import { pageOf } from '../core/paging';
import type { Domain } from '../Domain';
import { isInSeasons } from '../world/catalogue/seasons';
import { groupBy } from '../world/groupBy';

/** Larger than other pages, to save requests: the app loads all pages. */
const OWNED_CARDS_PER_PAGE = 200;

type Minted = Pick<Card | Sticker, 'mintBatch' | 'mintNumber'>;

/** Sorts copies by mint batch and number, best last: the app expects the last copy to be the best one. */
export const byMint = (one: Minted, other: Minted) =>
  other.mintBatch.localeCompare(one.mintBatch) || other.mintNumber - one.mintNumber;

/** The cards and stickers that a user owns, including those that are for sale or in a roster. */
export const ownedItems: Domain = ({ api, world }) => {
  const { catalogue, items } = world;
  const { cards, stickers } = items;

  const cardsByTemplate = (userId: number) =>
    groupBy(cards.peek(userId), ({ cardTemplateId }) => cardTemplateId);

  // Gives one entry per template with at least one copy; templates that the user doesn't own are
  // absent, not empty.
  const cardIds = (userId: number, isRequested: (cardTemplateId: number) => boolean) =>
    [...cardsByTemplate(userId)]
      .filter(([cardTemplateId]) => isRequested(cardTemplateId))
      .map(([cardTemplateId, copies]) => ({ cardTemplateId, cardIds: copies.map(({ id }) => id) }));

  api.get('collections/users/:userId/cardids', ({ path, query }) => {
    const userId = path.id('userId');
    const templateIds = query.has('collectionId')
      ? catalogue.collection(query.id('collectionId')).cardTemplateIds
      : query.ids('cardTemplateIds');
    // Tells "no filter" from "a filter that matches nothing": without either parameter all cards
    // are returned, with an empty collection none. If both are given, `collectionId` wins.
    const isLimited = query.has('collectionId') || query.has('cardTemplateIds');
    const requested = new Set(templateIds);
    return cardIds(userId, (id) => !isLimited || requested.has(id));
  });

  api.get('collections/category/:categoryId/users/:userId/cardids', ({ path }) => {
    const categoryId = path.id('categoryId');
    // A template that the catalogue doesn't know gives undefined here, which equals no category,
    // so its cards are left out.
    return cardIds(path.id('userId'), (id) => catalogue.findCardTemplate(id)?.categoryId === categoryId);
  });

  api.get('collections/users/:userId/stickerids', ({ path, query }) => {
    const templateIds = query.has('collectionId')
      ? catalogue.collection(query.id('collectionId')).stickerTemplateIds
      : query.ids('stickerTemplateIds');
    const isLimited = query.has('collectionId') || query.has('stickerTemplateIds');
    return [...groupBy(stickers.peek(path.id('userId')), ({ stickerTemplateId }) => stickerTemplateId)]
      .filter(([id]) => !isLimited || templateIds.includes(id))
      .map(([stickerTemplateId, copies]) => ({ stickerTemplateId, stickerIds: copies.map(({ id }) => id) }));
  });

  // Later batches and higher numbers come first: B 5, A 20, A 3. The last one is the best.
  const copiesOf = (userId: number, cardTemplateId: number) =>
    cards
      .copies(userId, cardTemplateId)
      .sort(byMint)
      .map((card) => items.shown(card));

  api.get('cards/owned/:cardTemplateId/users/:userId', ({ path }) => ({
    cards: copiesOf(path.id('userId'), path.id('cardTemplateId')),
  }));

  // The same copies as in the route above, but as a bare array instead of under `cards`.
  api.get('collections/users/:userId/card-templates/:cardTemplateId/cards', ({ path }) =>
    copiesOf(path.id('userId'), path.id('cardTemplateId')),
  );

  api.get('collections/users/:userId/sticker-templates/:stickerTemplateId/stickers', ({ path }) =>
    stickers.copies(path.id('userId'), path.id('stickerTemplateId')).sort(byMint),
  );

  api.get('cards/owned/users/:userId', ({ path, query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const seasons = query.texts('season');
    const playerIds = query.ids('playerIds');
    // Without `playerIds` the player doesn't matter. With it, a template that has no player counts
    // as player 0 and so drops out unless 0 is asked for.
    const isRequested = (cardTemplateId: number) => {
      const template = catalogue.cardTemplate(cardTemplateId);
      return (
        template.categoryId === categoryId &&
        isInSeasons(template.properties.season, seasons) &&
        (!query.has('playerIds') || playerIds.includes(template.player?.id ?? 0))
      );
    };
    // Copies are sorted within their template and the templates then joined, so a page counts
    // cards, and the copies of one template can continue on the next page.
    const owned = [...cardsByTemplate(path.id('userId'))]
      .filter(([cardTemplateId]) => isRequested(cardTemplateId))
      .flatMap(([, copies]) => copies.sort(byMint));
    const { entries, count, total } = pageOf(owned, query, { size: OWNED_CARDS_PER_PAGE });
    // Each card is looked up again by id and prepared for display after paging, so this work is
    // done for one page rather than for the whole collection.
    return { cards: entries.map(({ id }) => items.shown(items.card(id))), count, total };
  });

  api.get('collections/users/:userId/players-summary', ({ path, query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const seasons = query.texts('season');
    const userId = path.id('userId');
    const templates = catalogue.cardTemplates.filter(
      ({ player, properties, ...template }) =>
        player && template.categoryId === categoryId && isInSeasons(properties.season, seasons),
    );
    const players = [...groupBy(templates, ({ player }) => player?.id ?? 0)].map(
      ([playerId, own]): PlayerSummary => {
        // Keeps the templates with at least one copy, so `count` means different cards: three
        // copies of one template and one of another count as 2, and `total` is how many templates
        // the player has.
        const held = own.map(({ id }) => cards.peek(userId, id)).filter((copies) => copies.length > 0);
        // Ratings go out as whole numbers, ten times the stored value: 8.7 becomes 87. A card
        // without a rating counts as 0 and so pulls the minimum down to 0.
        const ratings = held.flat().map(({ rating = 0 }) => Math.round(rating * 10));
        // For a player of whom the user owns nothing, `Math.min` without arguments would give
        // Infinity, so both ratings fall back to 0.
        return {
          playerId,
          count: held.length,
          total: own.length,
          minRating: ratings.length > 0 ? Math.min(...ratings) : 0,
          maxRating: Math.max(0, ...ratings),
        };
      },
    );
    return { players };
  });
};
