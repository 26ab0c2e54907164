import { CDN_URL } from '@/platform/config';

const BLANK = '/assets/images/blank.png';

/** The `source` of an image. Without a `uri`, the image shows nothing. */
export interface RemoteImageSource {
  uri?: string;
}

interface ListedImage {
  name?: string | null;
  url?: string | null;
}

/** Field values that an image must have, as an object or as a string: `name = "portrait" AND treatmentId = null`. */
type Query<Entry> = Partial<Entry> | string;

/** If the path isn't a string, the URL is that of a blank image. */
export function imageUrl(path: unknown = BLANK, thumb = false): string {
  if (typeof path !== 'string') return CDN_URL + BLANK;
  const file = thumb ? path.replace(/\.\w+$/, '_thumb$&') : path;
  return file.startsWith('http') ? file : CDN_URL + file;
}

export { imageUrl as cdnURL };

export function imageSource(path: unknown, thumb = false): RemoteImageSource {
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
): RemoteImageSource | null {
  const entry = imageFromList(list, query);
  return entry ? imageSource(entry.url, thumb) : null;
}

/**
 * Returns a function that finds an image by its name, such as "background". Only the first image with that name counts.
 */
export function getImageUrlFromArray(
  list: readonly ListedImage[] | null | undefined,
  thumb = false,
): (name: string) => RemoteImageSource | null {
  return (name) => {
    const url = list?.find((entry) => entry.name === name)?.url;
    return url ? imageSource(url, thumb) : null;
  };
}

/** Returns undefined if the text has no conditions or an invalid one. Such a query matches no image. */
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
