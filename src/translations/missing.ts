import { logInfo } from '@/platform/log';

const DUMP_PAUSE = 1000;

/** Every key that was missing in this run, with the English text that was shown in its place. */
export const translationState: Record<string, string> = {};

let lastDump = Number.NEGATIVE_INFINITY;
let waitingDump: ReturnType<typeof setTimeout> | undefined;

function dump() {
  waitingDump = undefined;
  lastDump = Date.now();
  logInfo(JSON.stringify(translationState));
}

/** Tells translators what is missing, with at most one list a second. */
export function recordMissing(key: string, shown: string): void {
  logInfo(`String Missing for key:${key}`);
  translationState[key] = shown;
  if (waitingDump) return;
  const pause = lastDump + DUMP_PAUSE - Date.now();
  if (pause <= 0) dump();
  else waitingDump = setTimeout(dump, pause);
}
