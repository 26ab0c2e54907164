type Key = string | number | null | undefined;

/** Texts by character code, the same in every language; what is missing comes last. */
function compare(one: Key, other: Key): number {
  if (one === other) return 0;
  if (one == null || other == null) return one == null ? 1 : -1;
  return one < other ? -1 : 1;
}

/** The first key in which two items differ decides; without any they keep their order. */
export const sortByKeys = <Item>(items: readonly Item[], keysOf: (item: Item) => Key[]): Item[] =>
  items
    .map((item) => ({ item, keys: keysOf(item) }))
    .sort((one, other) =>
      one.keys.reduce((order: number, key, place) => order || compare(key, other.keys[place]), 0),
    )
    .map(({ item }) => item);
