import { deviceStorage } from './storage';

/**
 * A record that outlives the app's run and signing out. One change follows another, as two at once would lose one.
 * What can't be read counts as empty.
 */
export function keptRecord<Value>(key: string, empty: Value) {
  let last: Promise<unknown> = Promise.resolve();

  async function read(): Promise<Value> {
    try {
      return JSON.parse((await deviceStorage.getItem(key)) ?? 'null') ?? empty;
    } catch {
      return empty;
    }
  }

  return {
    async read(): Promise<Value> {
      await last;
      return read();
    },
    change(how: (value: Value) => Value): Promise<void> {
      const done = last.then(async () => deviceStorage.setItem(key, JSON.stringify(how(await read()))));
      last = done;
      return done;
    },
  };
}
