/** An empty one tells nothing. */
const isRecord = (entry: unknown): boolean =>
  typeof entry === 'object' && entry !== null && Object.keys(entry).length > 0;

/**
 * The records of a list in an answer. A missing list counts as empty; passed over is what is no record, and one
 * without a field that nothing can be shown without.
 */
export const recordsOf = <Entry>(
  list: readonly Entry[] | null | undefined,
  ...needed: (keyof NonNullable<Entry>)[]
): NonNullable<Entry>[] =>
  Array.isArray(list)
    ? list.filter((entry) => isRecord(entry) && needed.every((field) => entry[field] != null))
    : [];
