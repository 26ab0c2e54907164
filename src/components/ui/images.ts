import { CDN_URL } from '@/platform/config';

const BLANK = '/assets/images/blank.png';

/** What an image view draws; without `uri`, nothing. */
export interface PictureSource {
  uri?: string;
}

/** What the lookups below read of an entry in a record's image or video list. */
interface ListedImage {
  name?: string | null;
  url?: string | null;
}

/** Field values that an entry must have, or the same as text: `name = "portrait" AND treatmentId = null`. */
type Query<Entry> = Partial<Entry> | string;

/** The full address of a picture's path; anything but a text leads to the blank picture. */
export function imageUrl(path: unknown = BLANK, thumb = false): string {
  if (typeof path !== 'string') return CDN_URL + BLANK;
  const file = thumb ? path.replace(/\.\w+$/, '_thumb$&') : path;
  return file.startsWith('http') ? file : CDN_URL + file;
}

export { imageUrl as cdnURL };

/** Draws nothing when there is no path. */
export function imageSource(path: unknown, thumb = false): PictureSource {
  return { uri: path ? imageUrl(path, thumb) : undefined };
}

export function imageFromList<Entry extends object>(
  list: readonly Entry[] | null | undefined,
  query: Query<Entry> = '',
): Entry | undefined {
  const wanted = typeof query === 'string' ? parseConditions(query) : Object.entries(query);
  if (!list || !wanted) return undefined;
  return list.find((entry) => {
    const fields = new Map<string, unknown>(Object.entries(entry));
    return wanted.every(([name, value]) => (fields.get(name) ?? null) === (value ?? null));
  });
}

export function imageUrlFromList<Entry extends ListedImage>(
  list: readonly Entry[] | null | undefined,
  query?: Query<Entry>,
  thumb = false,
): string | null {
  const entry = imageFromList(list, query);
  return entry ? imageUrl(entry.url, thumb) : null;
}

export function imageSourceFromList<Entry extends ListedImage>(
  list: readonly Entry[] | null | undefined,
  query?: Query<Entry>,
  thumb = false,
): PictureSource | null {
  const entry = imageFromList(list, query);
  return entry ? imageSource(entry.url, thumb) : null;
}

/** A lookup by role, such as "background". Only the first entry of a role counts. */
export function getImageUrlFromArray(
  list: readonly ListedImage[] | null | undefined,
  thumb = false,
): (name: string) => PictureSource | null {
  return (name) => {
    const url = list?.find((entry) => entry.name === name)?.url;
    return url ? imageSource(url, thumb) : null;
  };
}

/** Nothing when the text holds no condition, or one that can't be read: then no entry is meant. */
function parseConditions(text: string): [name: string, value: unknown][] | undefined {
  const condition = /\s*(\w+)\s*=\s*("[^"\\]*"|-?\d+(?:\.\d+)?|null)\s*(?:AND\b|$)/y;
  const conditions: [string, unknown][] = [];
  do {
    const [, name, value] = condition.exec(text) ?? [];
    if (!name || !value) return undefined;
    conditions.push([name, JSON.parse(value)]);
  } while (condition.lastIndex < text.length);
  return conditions;
}
