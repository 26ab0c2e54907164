const isRecord = (entry: unknown): boolean => typeof entry === 'object' && entry !== null;

/** The records of a list in an answer. A missing list counts as empty, and what is no record is passed over. */
export const recordsOf = <Entry>(list: readonly Entry[] | null | undefined): Entry[] =>
  Array.isArray(list) ? list.filter(isRecord) : [];
