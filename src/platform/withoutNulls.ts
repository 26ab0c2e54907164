/**
 * What the service sends, with each field that is null as if it were missing: neither tells more than the other, so
 * a default or `?.` covers both. A list goes without its nulls too: one would take all the others along.
 *
 * The largest answers have some 700,000 fields, so only what can hold a null costs a call.
 */
export function withoutNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) {
    let hasNulls = false;
    for (const entry of answer) {
      if (typeof entry !== 'object') continue;
      if (entry === null) hasNulls = true;
      else withoutNulls(entry);
    }
    if (hasNulls) dropNulls(answer);
  } else if (typeof answer === 'object') {
    const fields = answer as Record<string, unknown>;
    for (const name in fields) {
      const value = fields[name];
      if (typeof value !== 'object') continue;
      // Not `delete`: that makes every later look at the record slower.
      if (value === null) fields[name] = undefined;
      else withoutNulls(value);
    }
  }
  return answer;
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
