/** Empty objects don't count: they have nothing to show. */
const isRecord = (entry: unknown): boolean =>
  typeof entry === 'object' && entry !== null && Object.keys(entry).length > 0;

/**
 * Returns the valid records of a list in a response. Leaves out malformed ones, and those without one of the
 * `requiredFields`, which can't be shown.
 */
export const recordsOf = <Entry>(
  list: readonly Entry[] | null | undefined,
  ...requiredFields: (keyof NonNullable<Entry>)[]
): NonNullable<Entry>[] =>
  Array.isArray(list)
    ? list.filter((entry) => isRecord(entry) && requiredFields.every((field) => entry[field] != null))
    : [];
