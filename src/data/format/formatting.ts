import { recordsOf } from '../recordsOf';

export const toJson = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : JSON.stringify(value);

export const formatEach = <Entry, Formatted>(
  list: readonly Entry[] | null | undefined,
  format: (entry: Entry) => Formatted,
): Formatted[] => recordsOf(list).map(format);

export const ifPresent = <Part, Formatted>(
  part: Part | null | undefined,
  format: (part: Part) => Formatted,
): Formatted | undefined => (part === undefined || part === null ? undefined : format(part));

export const formatProperties = <Source extends { id?: unknown; properties?: unknown }>(record: Source) => ({
  ...record,
  _id: String(record.id),
  properties: toJson(record.properties),
});
