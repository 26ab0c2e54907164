const isRecord = <Entry>(entry: Entry): entry is NonNullable<Entry> =>
  typeof entry === 'object' && entry !== null;

/** The records of a list in an answer. A missing list counts as empty, and what is no record is passed over. */
export const recordsOf = <Entry>(list: readonly Entry[] | null | undefined): NonNullable<Entry>[] =>
  Array.isArray(list) ? list.filter(isRecord) : [];
