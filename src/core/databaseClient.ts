/*
 * Offers the operations of a local database, but passes each call's arguments to the error log
 * instead of storing them. The entries are named after the method, such as 'database.query'.
 * `start` and `stop` do nothing and log nothing. The class has no state, so all callers can share
 * one instance, and the order of calls doesn't matter.
 */
import { logError } from '@/platform/log';

type Details = Record<string, unknown>;

const report = (operation: string, details: unknown) => logError(`database.${operation}`, details);

/**
 * The interface through which screens write records into a local store and read them back. This app keeps
 * none: reads give nothing, writes are only logged.
 */
export class DatabaseClient {
  async start(): Promise<void> {}
  stop(): void {}
  /**
   * Callers get undefined for every key, so they must be able to go on without the record.
   */
  getOne(details: { type: string; primaryKey: unknown }): undefined {
    report('getOne', details);
  }
  query({
    freeze = false,
    ...rest
  }: {
    get: string;
    where?: string;
    sortedBy?: unknown;
    max?: number;
    freeze?: boolean;
  }): undefined {
    // `freeze` is logged even if the caller left it out, then as false.
    report('query', { ...rest, freeze });
  }
  create(details: { ofType: string; objects: unknown }): void {
    report('create', details);
  }
  deleteAll(details: { ofType: string }): void {
    report('deleteAll', details);
  }
  replace(details: { ofType: string; objects: unknown }): void {
    report('replace', details);
  }
  update(details: { type: string; primaryKey: unknown; property: string; value: unknown }): void {
    report('update', details);
  }
  delete(details: { objects: unknown }): void {
    report('delete', details);
  }
  disablePacks(details: { objects: unknown }): void {
    report('disablePacks', details);
  }
  addCollectionTemplates(details: { templates: unknown; type: string }): void {
    report('addCollectionTemplates', details);
  }
  updateOwnedCard({ cardTemplateId, cardIds = [] }: { cardTemplateId: number; cardIds?: number[] }): void {
    report('updateOwnedCard', { cardTemplateId, cardIds } satisfies Details);
  }
  updateOwnedCards(templates: unknown, collectionId: unknown): void {
    // Puts the positional arguments into an object, so that the log entry names them.
    report('updateOwnedCards', { templates, collectionId });
  }
  updateOwnedSticker({
    stickerTemplateId,
    stickerIds = [],
  }: {
    stickerTemplateId: number;
    stickerIds?: number[];
  }): void {
    report('updateOwnedSticker', { stickerTemplateId, stickerIds } satisfies Details);
  }
  updateOwnedStickers(templates: unknown, collectionId: unknown): void {
    report('updateOwnedStickers', { templates, collectionId });
  }
  compact(): void {
    report('compact', {});
  }
}

export const databaseClient = new DatabaseClient();

/** Ready at once: there is nothing to open. */
export async function initDatabase(
  onReady: () => void = () => {},
  _onError: (error: unknown) => void = () => {},
) {
  // Runs before `initDatabase` returns its promise, so the callback can't rely on code after the
  // call. If it throws, the promise rejects and `_onError` isn't called.
  onReady();
}
