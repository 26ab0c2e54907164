/**
 * Removes all nulls from a response, in place. Fields become undefined, so that default values apply to them. Nulls in
 * lists are dropped.
 *
 * Some responses are very large. To stay fast, the function only calls itself for objects and lists.
 */
export function withoutNulls<Data>(data: Data): Data {
  if (Array.isArray(data)) {
    let hasNulls = false;
    for (const entry of data) {
      if (typeof entry !== 'object') continue;
      if (entry === null) hasNulls = true;
      else withoutNulls(entry);
    }
    if (hasNulls) dropNulls(data);
  } else if (typeof data === 'object') {
    const fields = data as Record<string, unknown>;
    for (const name in fields) {
      const value = fields[name];
      if (typeof value !== 'object') continue;
      // Don't use `delete`, which would make later access to the record slower.
      if (value === null) fields[name] = undefined;
      else withoutNulls(value);
    }
  }
  return data;
}

function dropNulls(list: unknown[]): void {
  let kept = 0;
  for (const entry of list) {
    if (entry === null) continue;
    list[kept] = entry;
    kept += 1;
  }
  list.length = kept;
}
