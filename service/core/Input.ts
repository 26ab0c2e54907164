import { refuse } from './Refusal';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Reads untrusted input, such as the path, query or body of a request. Numbers may be sent as text, and lists as a JSON
 * array, as comma-separated text or by repeating the key.
 */
export class Input {
  readonly value: unknown;

  constructor(value: unknown) {
    this.value = value;
  }

  static ofQuery(address: string): Input {
    const fields: Record<string, string | string[]> = {};
    for (const [name, value] of new URL(address).searchParams) {
      const before = Object.hasOwn(fields, name) ? fields[name] : undefined;
      // A plain assignment would ignore a parameter called `__proto__`.
      Object.defineProperty(fields, name, {
        value: before === undefined ? value : [before, value].flat(),
        enumerable: true,
        configurable: true,
      });
    }
    return new Input(fields);
  }

  raw(name: string): unknown {
    return isRecord(this.value) && Object.hasOwn(this.value, name) ? this.value[name] : undefined;
  }

  /** Whether the field is present and not null. */
  has(name: string): boolean {
    return (this.raw(name) ?? null) !== null;
  }

  /** Returns an empty string if there is no value. */
  text(name: string): string {
    const value = this.raw(name);
    const one = Array.isArray(value) ? value[0] : value;
    return typeof one === 'string' || typeof one === 'number' || typeof one === 'boolean' ? String(one) : '';
  }

  /** Returns undefined if the value isn't a finite number. */
  number(name: string): number | undefined {
    const text = this.text(name).trim();
    const number = Number(text);
    return text !== '' && Number.isFinite(number) ? number : undefined;
  }

  /** Returns a positive integer, or refuses the call if there is none. */
  id(name: string): number {
    const number = this.number(name);
    if (number === undefined || !Number.isSafeInteger(number) || number < 1) {
      return refuse(`The request lacks a valid "${name}".`);
    }
    return number;
  }

  flag(name: string): boolean | undefined {
    const text = this.text(name);
    return text === 'true' ? true : text === 'false' ? false : undefined;
  }

  /** Returns an empty list if there is no value. */
  texts(name: string): string[] {
    const value = this.raw(name);
    const entries: unknown[] = Array.isArray(value) ? value : [value];
    return entries
      .flatMap((entry) =>
        typeof entry === 'string' ? entry.split(',') : typeof entry === 'number' ? [String(entry)] : [],
      )
      .map((entry) => entry.trim())
      .filter((entry) => entry !== '');
  }

  ids(name: string): number[] {
    return this.texts(name).map(Number).filter(Number.isSafeInteger);
  }

  /** Returns an empty list if there is no value. */
  records(name: string): Input[] {
    const value = this.raw(name);
    return Array.isArray(value) ? value.map((entry) => new Input(entry)) : [];
  }

  record(name: string): Input {
    return new Input(this.raw(name));
  }
}
