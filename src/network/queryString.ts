const encode = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/**
 * Sorts the keys. A list repeats its key for each element, null gives a key without a value, and undefined is left out.
 */
export function queryString(params: Record<string, unknown> = {}): string {
  const pairs: string[] = [];
  for (const key of Object.keys(params).sort()) {
    const value = params[key];
    if (value === undefined) continue;
    if (value === null) pairs.push(encode(key));
    else
      for (const one of Array.isArray(value) ? value : [value])
        pairs.push(`${encode(key)}=${encode(String(one))}`);
  }
  return pairs.join('&');
}
