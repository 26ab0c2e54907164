import { deviceStorage } from './storage';

/**
 * Stores a record on the phone, where it remains after a restart or sign-out. Changes run one after another: two at the
 * same time would overwrite each other. If the record can't be read, it counts as empty.
 */
export function createStoredRecord<Value>(key: string, empty: Value) {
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
    change(update: (value: Value) => Value): Promise<void> {
      const done = last.then(async () => deviceStorage.setItem(key, JSON.stringify(update(await read()))));
      last = done;
      return done;
    },
  };
}
