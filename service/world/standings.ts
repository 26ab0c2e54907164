import type { LeaderboardListEntry } from '@service/records';
import type { World } from './World';

interface Holding {
  /** The best rating among the copies. */
  best: number;
  copies: number;
}

/** What a user holds, by card and sticker template: their ids never overlap. */
type Holdings = Map<number, Holding>;

function holdingsOf({ items }: World, userId: number): Holdings {
  const holdings: Holdings = new Map();
  const count = (templateId: number, rating = 0) => {
    const holding = holdings.get(templateId);
    if (!holding) holdings.set(templateId, { best: rating, copies: 1 });
    else {
      holding.best = Math.max(holding.best, rating);
      holding.copies += 1;
    }
  };
  for (const { cardTemplateId, rating } of items.cards.glance(userId)) count(cardTemplateId, rating);
  for (const { stickerTemplateId, rating } of items.stickers.glance(userId)) count(stickerTemplateId, rating);
  return holdings;
}

/**
 * Ranks everybody by what they hold of some templates: the best copy of each counts with its rating. Gives a
 * function, so that the boards of many collections cost one look at everybody's items.
 */
export function createStandings(world: World) {
  const everybody = world.users.all().map((user) => ({ user, holdings: holdingsOf(world, user.id) }));

  return (templateIds: readonly number[], country?: string): LeaderboardListEntry[] => {
    const rows: LeaderboardListEntry[] = [];
    for (const { user, holdings } of everybody) {
      if (country && user.country !== country) continue;
      const row = { score: 0, cardCount: 0, entityCount: 0 };
      for (const id of templateIds) {
        const holding = holdings.get(id);
        if (!holding) continue;
        row.score += holding.best;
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
