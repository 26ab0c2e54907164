/**
 * What the service sends, with each field that is null as if it were missing: neither tells more than the other, so
 * a default or `?.` covers both. Entries of a list stay; `recordsOf` passes over what is no record.
 */
export function withoutNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) {
    for (const entry of answer) withoutNulls(entry);
  } else if (typeof answer === 'object' && answer !== null) {
    const fields = answer as Record<string, unknown>;
    for (const name of Object.keys(fields)) {
      // Not `delete`: that makes every later look at the record slower.
      if (fields[name] === null) fields[name] = undefined;
      else withoutNulls(fields[name]);
    }
  }
  return answer;
}
