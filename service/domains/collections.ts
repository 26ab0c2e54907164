/*
 * Serves the collections of a category, a user's standing in each of them, and the card and
 * sticker templates they contain. The list and the summary share one filter, so the same query
 * gives the same collections in both. The template routes look up a single collection by id and
 * add what the signed-in user owns.
 */
import type { UserCollection } from '@service/records';
import type { Input } from '../core/Input';
import type { Domain } from '../Domain';
import { isInSeasons } from '../world/catalogue/seasons';
import { createStandings } from '../world/standings';

export const collections: Domain = ({ api, world }) => {
  const { catalogue, items } = world;

  const requested = (query: Input) => {
    const categoryId = query.number('categoryId') ?? 1;
    const seasons = query.texts('seasons');
    return catalogue.collections.filter(
      (entry) => entry.categoryId === categoryId && isInSeasons(entry.season, seasons),
    );
  };

  api.get('collections', ({ query }) => requested(query).map(({ collection }) => collection));

  api.get('collections/users/:userId/user-summary', ({ path, query }): UserCollection[] => {
    const userId = path.id('userId');
    // Created once for the request and then used for each collection.
    const standingsOf = createStandings(world);
    return requested(query).map(({ collection, cardTemplateIds, stickerTemplateIds }) => {
      const templateIds = [...cardTemplateIds, ...stickerTemplateIds];
      // A user without an entry in the standings gets zeros, so a rank of 0 means unranked. Cards
      // and stickers count together towards the total.
      const own = standingsOf(templateIds).find(({ user }) => user.id === userId);
      return {
        collection,
        count: own?.entityCount ?? 0,
        total: templateIds.length,
        rank: own?.rank ?? 0,
        score: own?.score ?? 0,
      };
    });
  });

  api.get('collections/:collectionId/card-templates', ({ path, user }) =>
    catalogue.collection(path.id('collectionId')).cardTemplateIds.map((id) => items.template(id, user.id)),
  );

  api.get('collections/:collectionId/sticker-templates', ({ path, user }) =>
    catalogue.collection(path.id('collectionId')).stickerTemplateIds.map((id) => ({
      ...catalogue.stickerTemplate(id),
      ownedStickerIds: items.stickers.copies(user.id, id).map((sticker) => sticker.id),
    })),
  );
};
