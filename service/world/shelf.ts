import type { Card, Pack, Sticker } from '@service/records';
import { groupBy } from './groupBy';

export interface OwnedPack extends Pack {
  userId: number;
}

export type Item = Card | Sticker | OwnedPack;

/** An item for whoever only looks: other worlds may share it, and then it lacks its history. */
type Seen<Kept> = Readonly<Omit<Kept, 'history'>>;

/** An item that somebody has from the start. */
export interface First<Kept> {
  /** Without its history. */
  item: Kept;
  /** Where it came from, as in the history: 'pack', 'qr' … */
  source: string;
  /** How many milliseconds before the start. */
  ago: number;
}

/** All first items of one kind, in the order of their ids. */
export function stockOf<Kept extends Item>(
  templateOf: (item: Seen<Kept>) => number,
  firsts: readonly First<Kept>[] = [],
) {
  const owners = groupBy(
    firsts.map(({ item }) => item),
    ({ userId = 0 }) => userId,
  );
  return {
    templateOf,
    byId: new Map(firsts.map((first) => [first.item.id, first])),
    owned: new Map([...owners].map(([userId, items]) => [userId, groupBy(items, templateOf)])),
  };
}

/**
 * The items of one kind, by id and by owner and template. The first ones are thousands, and the same in all worlds
 * of a seed: a world makes its own of one when somebody asks for it.
 */
export function createShelf<Kept extends Item>(
  stock: ReturnType<typeof stockOf<Kept>>,
  begin: (first: First<Kept>) => Kept,
) {
  const { templateOf } = stock;
  const made = new Map<number, Kept>();
  const gone = new Set<number>();
  /** By template, of each owner who has got or given something since. */
  const changed = new Map<number, Map<number, readonly Seen<Kept>[]>>();

  function find(id: number): Kept | undefined {
    const known = made.get(id);
    const first = stock.byId.get(id);
    if (known || !first || gone.has(id)) return known;
    const item = begin(first);
    made.set(id, item);
    return item;
  }

  const ownedBy = (userId: number): ReadonlyMap<number, readonly Seen<Kept>[]> =>
    changed.get(userId) ?? stock.owned.get(userId) ?? new Map();
  const copiesOf = (userId: number, templateId: number) => ownedBy(userId).get(templateId) ?? [];

  function change(item: Kept, next: (copies: readonly Seen<Kept>[]) => readonly Seen<Kept>[]) {
    const { userId = 0 } = item;
    const templates = changed.get(userId) ?? new Map(ownedBy(userId));
    changed.set(userId, templates);
    templates.set(templateOf(item), next(copiesOf(userId, templateOf(item))));
  }
  const take = (item: Kept) => change(item, (copies) => copies.filter(({ id }) => id !== item.id));
  function put(item: Kept) {
    made.set(item.id, item);
    change(item, (copies) => [...copies, item]);
  }

  function glance(userId: number, templateId?: number): Seen<Kept>[] {
    const seen: Seen<Kept>[] = [];
    const rows = templateId === undefined ? ownedBy(userId).values() : [copiesOf(userId, templateId)];
    for (const copies of rows) for (const item of copies) seen.push(made.get(item.id) ?? item);
    return seen;
  }
  const findAll = (ids: Iterable<number>) => Array.from(ids, find).filter((item) => item !== undefined);
  const idsOf = (items: readonly Seen<Kept>[]) => items.map(({ id }) => id);

  return {
    find,
    put,
    move(item: Kept, userId: number) {
      take(item);
      item.userId = userId;
      put(item);
    },
    remove(item: Kept) {
      take(item);
      made.delete(item.id);
      gone.add(item.id);
    },
    all: () => findAll(new Set([...stock.byId.keys(), ...made.keys()])),
    /** Everything that a user owns; the copies of a template stand together. */
    of: (userId: number) => findAll(idsOf(glance(userId))),
    copies: (userId: number, templateId: number) => findAll(idsOf(glance(userId, templateId))),
    /**
     * The same as `of` or `copies`, for counting and for choosing a few: makes nothing. What you choose has to be found
     * before it is changed or sent.
     */
    glance,
  };
}
