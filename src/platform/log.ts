const SECRET_FIELD = /jwt|token|password|secret|receipt|authCode|captchaResponse/i;
/** Matches a session token inside a string, such as a URL. */
const SECRET_TEXT = /\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;
const HIDDEN = '[hidden]';
const MAX_DEPTH = 5;

function withoutSecrets(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return value.replace(SECRET_TEXT, HIDDEN);
  if (typeof value !== 'object' || value === null || value instanceof Error) return value;
  if (depth === MAX_DEPTH) return '[…]';
  if (Array.isArray(value)) return value.map((entry) => withoutSecrets(entry, depth + 1));
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      typeof entry === 'string' && SECRET_FIELD.test(name) ? HIDDEN : withoutSecrets(entry, depth + 1),
    ]),
  );
}

export function log(...values: unknown[]): void {
  console.log(...values.map((value) => withoutSecrets(value)));
}

export function logInfo(...values: unknown[]): void {
  console.info(...values.map((value) => withoutSecrets(value)));
}

export function logError(...values: unknown[]): void {
  console.error(...values.map((value) => withoutSecrets(value)));
}
