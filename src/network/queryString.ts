const encode = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/** Keys in ascending order; a list gives its key once per element, null the bare key, absent nothing. */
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
