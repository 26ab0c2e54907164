import { recordsOf } from '../recordsOf';

/** Converts a value of unknown structure to JSON. Returns undefined if there is none. */
export const toJson = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : JSON.stringify(value);

/** Formats all records of a list. A missing list counts as empty. */
export const formatEach = <Entry, Formatted>(
  list: readonly Entry[] | null | undefined,
  format: (entry: Entry) => Formatted,
): Formatted[] => recordsOf(list).map(format);

export const ifPresent = <Part, Formatted>(
  part: Part | null | undefined,
  format: (part: Part) => Formatted,
): Formatted | undefined => (part === undefined || part === null ? undefined : format(part));

/** The first step for many records: adds the id as text, and converts `properties` to JSON. */
export const formatProperties = <Source extends { id?: unknown; properties?: unknown }>(record: Source) => ({
  ...record,
  _id: String(record.id),
  properties: toJson(record.properties),
});
