import type { Card, Pack, Sticker } from '@service/records';
import { groupBy } from './groupBy';

export interface OwnedPack extends Pack {
  userId: number;
}

export type Item = Card | Sticker | OwnedPack;

/** A read-only item, which other worlds may share. It may lack its history: `find` returns the complete item. */
type SharedItem<Kind> = Readonly<Omit<Kind, 'history'>>;

/** An item that a user already owns when the world (the service's data) is created. */
export interface InitialItem<Kind> {
  /** The item with an empty history. `copyInitial` builds the history from `source` and `ago`. */
  item: Kind;
  /** How the user got the item, as in its history: 'pack', 'qr' … */
  source: string;
  /** How long the user had owned the item when the world was created, in milliseconds. */
  ago: number;
}

export function indexInitialItems<Kind extends Item>(
  templateOf: (item: SharedItem<Kind>) => number,
  initialItems: readonly InitialItem<Kind>[] = [],
) {
  const owners = groupBy(
    initialItems.map(({ item }) => item),
    ({ userId = 0 }) => userId,
  );
  return {
    templateOf,
    byId: new Map(initialItems.map((initial) => [initial.item.id, initial])),
    owned: new Map([...owners].map(([userId, items]) => [userId, groupBy(items, templateOf)])),
  };
}

/**
 * All items of one kind in a world. Worlds with the same seed share their initial cards and stickers, so that they
 * start quickly. A world makes its own copy of an item, with `copyInitial`, when that item is first looked up.
 */
export function createInventory<Kind extends Item>(
  initialItems: ReturnType<typeof indexInitialItems<Kind>>,
  copyInitial: (initial: InitialItem<Kind>) => Kind,
) {
  const { templateOf } = initialItems;
  /** This world's own items: copies of initial ones, and new ones. */
  const ownItems = new Map<number, Kind>();
  const removedIds = new Set<number>();
  /** Items by owner and template, for the owners who have gained or lost one. The others still have `initialItems`. */
  const changedOwners = new Map<number, Map<number, readonly SharedItem<Kind>[]>>();

  function find(id: number): Kind | undefined {
    const known = ownItems.get(id);
    const initial = initialItems.byId.get(id);
    if (known || !initial || removedIds.has(id)) return known;
    const item = copyInitial(initial);
    ownItems.set(id, item);
    return item;
  }

  const ownedBy = (userId: number): ReadonlyMap<number, readonly SharedItem<Kind>[]> =>
    changedOwners.get(userId) ?? initialItems.owned.get(userId) ?? new Map();
  const copiesOf = (userId: number, templateId: number) => ownedBy(userId).get(templateId) ?? [];

  function changeCopies(
    item: Kind,
    change: (copies: readonly SharedItem<Kind>[]) => readonly SharedItem<Kind>[],
  ) {
    const { userId = 0 } = item;
    const templates = changedOwners.get(userId) ?? new Map(ownedBy(userId));
    changedOwners.set(userId, templates);
    templates.set(templateOf(item), change(copiesOf(userId, templateOf(item))));
  }
  const takeFromOwner = (item: Kind) =>
    changeCopies(item, (copies) => copies.filter(({ id }) => id !== item.id));
  function put(item: Kind) {
    ownItems.set(item.id, item);
    changeCopies(item, (copies) => [...copies, item]);
  }

  function peek(userId: number, templateId?: number): SharedItem<Kind>[] {
    const items: SharedItem<Kind>[] = [];
    const rows = templateId === undefined ? ownedBy(userId).values() : [copiesOf(userId, templateId)];
    for (const copies of rows) for (const item of copies) items.push(ownItems.get(item.id) ?? item);
    return items;
  }
  const findAll = (ids: Iterable<number>) => Array.from(ids, find).filter((item) => item !== undefined);
  const idsOf = (items: readonly SharedItem<Kind>[]) => items.map(({ id }) => id);

  return {
    find,
    /** Adds the item to its owner's items. The owner is set in `item.userId`. */
    put,
    move(item: Kind, userId: number) {
      takeFromOwner(item);
      item.userId = userId;
      put(item);
    },
    remove(item: Kind) {
      takeFromOwner(item);
      ownItems.delete(item.id);
      removedIds.add(item.id);
    },
    all: () => findAll(new Set([...initialItems.byId.keys(), ...ownItems.keys()])),
    /** Copies of the same template are next to each other. */
    of: (userId: number) => findAll(idsOf(peek(userId))),
    copies: (userId: number, templateId: number) => findAll(idsOf(peek(userId, templateId))),
    /**
     * The same items as `of` or `copies`, but much faster, because nothing is copied. Use it to count items or to
     * choose some. Don't change or send these objects: get the chosen ones with `find`.
     */
    peek,
  };
}
