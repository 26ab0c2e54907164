type Key = string | number | null | undefined;

/** Compares texts by character code, so that the order is the same in every language. Missing keys come last. */
function compare(one: Key, other: Key): number {
  if (one === other) return 0;
  if (one == null || other == null) return one == null ? 1 : -1;
  return one < other ? -1 : 1;
}

export const sortByKeys = <Item>(items: readonly Item[], keysOf: (item: Item) => Key[]): Item[] =>
  items
    .map((item) => ({ item, keys: keysOf(item) }))
    .sort((one, other) =>
      one.keys.reduce((order: number, key, index) => order || compare(key, other.keys[index]), 0),
    )
    .map(({ item }) => item);
