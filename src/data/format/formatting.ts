import { recordsOf } from '../recordsOf';

/** The JSON text of a free-form value; none without one. */
export const json = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : JSON.stringify(value);

/** Every record of a list in its formatted form; a missing list gives an empty one. */
export const each = <Entry, Formatted>(
  list: readonly Entry[] | null | undefined,
  format: (entry: Entry) => Formatted,
): Formatted[] => recordsOf(list).map(format);

/** The formatted form of a part that may be missing. */
export const ifThere = <Part, Formatted>(
  part: Part | null | undefined,
  format: (part: Part) => Formatted,
): Formatted | undefined => (part === undefined || part === null ? undefined : format(part));

/** The first step for most records: a text key, and the free-form properties as JSON text. */
export const formatProperties = <Source extends { id?: unknown; properties?: unknown }>(record: Source) => ({
  ...record,
  _id: String(record.id),
  properties: json(record.properties),
});
