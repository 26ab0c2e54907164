import { logInfo } from '@/platform/log';

const MIN_DUMP_INTERVAL = 1000;

/** All missing keys since the app was started, with the texts that were shown instead. */
export const translationState: Record<string, string> = {};

let lastDump = Number.NEGATIVE_INFINITY;
let pendingDump: ReturnType<typeof setTimeout> | undefined;

function dump() {
  pendingDump = undefined;
  lastDump = Date.now();
  logInfo(JSON.stringify(translationState));
}

/** Logs a missing key for the translators, and a list of all missing keys at most once per second. */
export function recordMissing(key: string, shown: string): void {
  logInfo(`String Missing for key:${key}`);
  translationState[key] = shown;
  if (pendingDump) return;
  const pause = lastDump + MIN_DUMP_INTERVAL - Date.now();
  if (pause <= 0) dump();
  else pendingDump = setTimeout(dump, pause);
}
