/*
 * Serves rankings of users for a category or for a single collection. Each request gathers the
 * template ids that count and has createStandings rank the owners. The result is then cut down,
 * either to a page or to the rows around one user.
 */
import type { LeaderboardListEntry } from '@service/records';
import type { Input } from '../core/Input';
import { pageOf } from '../core/paging';
import type { Domain } from '../Domain';
import { isInSeasons } from '../world/catalogue/seasons';
import { createStandings } from '../world/standings';

/** Number of leaderboard rows to send above and below the user's own. */
const NEIGHBORS = 2;

/**
 * A user at index 5 gets rows 3 to 7, and the leader gets rows 0 to 2. Without the check for -1, a
 * user who isn't ranked would get the top two rows.
 */
function around(rows: readonly LeaderboardListEntry[], userId: number) {
  const own = rows.findIndex(({ user }) => user.id === userId);
  return own < 0 ? [] : rows.slice(Math.max(0, own - NEIGHBORS), own + NEIGHBORS + 1);
}

export const leaderboards: Domain = ({ api, world }) => {
  const { catalogue } = world;

  // The `physical` flag only narrows: if it is false or absent, physical and digital collections
  // both count. An empty country becomes undefined, so it isn't passed on as a filter.
  function ofCategory(path: Input, query: Input) {
    const categoryId = path.id('categoryId');
    const seasons = query.texts('season');
    const isPhysical = query.flag('physical') ?? false;
    const templateIds = catalogue.collections
      .filter(
        ({ collection, ...entry }) =>
          entry.categoryId === categoryId &&
          isInSeasons(entry.season, seasons) &&
          (collection.physical || !isPhysical),
      )
      .flatMap(({ cardTemplateIds, stickerTemplateIds }) => [...cardTemplateIds, ...stickerTemplateIds]);
    // A template may be in several collections, but counts only once.
    return createStandings(world)(
      [...new Set(templateIds)],
      query.text('country').toLowerCase() || undefined,
    );
  }

  function ofCollection(path: Input) {
    const { cardTemplateIds, stickerTemplateIds } = catalogue.collection(path.id('collectionId'));
    return createStandings(world)([...cardTemplateIds, ...stickerTemplateIds]);
  }

  api.get(
    'leaderboards/categories/:categoryId',
    ({ path, query }) => pageOf(ofCategory(path, query), query).entries,
  );
  // Cuts from the full standings, not from a page, so the user's row is found at any rank.
  api.get('leaderboards/categories/:categoryId/users/:userId', ({ path, query }) =>
    around(ofCategory(path, query), path.id('userId')),
  );
  api.get(
    'leaderboards/collections/:collectionId',
    ({ path, query }) => pageOf(ofCollection(path), query).entries,
  );
  api.get('leaderboards/collections/:collectionId/users/:userId', ({ path }) =>
    around(ofCollection(path), path.id('userId')),
  );
};
