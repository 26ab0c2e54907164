import type { LeaderboardListEntry } from '@service/records';
import type { World } from './World';

/** A user's copies of one template. */
interface Holding {
  bestRating: number;
  copies: number;
}

/** By template id. Cards and stickers fit in one map, since their templates never share an id. */
type Holdings = Map<number, Holding>;

function holdingsOf({ items }: World, userId: number): Holdings {
  const holdings: Holdings = new Map();
  const count = (templateId: number, rating = 0) => {
    const holding = holdings.get(templateId);
    if (!holding) holdings.set(templateId, { bestRating: rating, copies: 1 });
    else {
      holding.bestRating = Math.max(holding.bestRating, rating);
      holding.copies += 1;
    }
  };
  for (const { cardTemplateId, rating } of items.cards.peek(userId)) count(cardTemplateId, rating);
  for (const { stickerTemplateId, rating } of items.stickers.peek(userId)) count(stickerTemplateId, rating);
  return holdings;
}

/**
 * Returns a function that ranks users by their cards and stickers of some templates: the ratings of their best copies
 * add up to the score. Use the same function for several leaderboards, since it counts all users' items only once.
 */
export function createStandings(world: World) {
  const owners = world.users.all().map((user) => ({ user, holdings: holdingsOf(world, user.id) }));

  return (templateIds: readonly number[], country?: string): LeaderboardListEntry[] => {
    const rows: LeaderboardListEntry[] = [];
    for (const { user, holdings } of owners) {
      if (country && user.country !== country) continue;
      const row = { score: 0, cardCount: 0, entityCount: 0 };
      for (const id of templateIds) {
        const holding = holdings.get(id);
        if (!holding) continue;
        row.score += holding.bestRating;
        row.cardCount += holding.copies;
        row.entityCount += 1;
      }
      if (row.entityCount === 0) continue;
      const score = Math.round(row.score * 10) / 10;
      rows.push({ ...row, score, rank: 0, user: world.users.shown(user), totalEntities: templateIds.length });
    }
    rows.sort((one, other) => other.score - one.score || one.user.id - other.user.id);
    rows.forEach((row, place) => {
      row.rank = place + 1;
    });
    return rows;
  };
}
