import dayjs from 'dayjs';
import 'dayjs/locale/ar';
import 'dayjs/locale/de';
import relativeTime from 'dayjs/plugin/relativeTime';
import { useSyncExternalStore } from 'react';
import { onReturnToFront } from '@/platform/front';
import { MINUTE } from '@/platform/time';
import { i18n } from './i18n';

dayjs.extend(relativeTime);

/** What the date library calls the languages that the app speaks besides English. */
const LANGUAGES = new Map([
  ['de-DE', 'de'],
  ['sa-AR', 'ar'],
]);

/** "5 minutes ago" in the app's language, and a minute later "6 minutes ago". */
export const useTimeAgo = (date: string | number): string =>
  useSyncExternalStore(eachMinute, () => {
    const now = dayjs();
    const then = dayjs(date);
    // The service's clock may be ahead of the phone's: nothing has happened "in a few seconds".
    const past = then.isAfter(now) ? now : then;
    return past.locale(LANGUAGES.get(i18n.language) ?? 'en').from(now);
  });

function eachMinute(listener: () => void): () => void {
  const timer = setInterval(listener, MINUTE);
  // Timers stand still while the phone sleeps.
  const stopWatching = onReturnToFront(listener);
  return () => {
    clearInterval(timer);
    stopWatching();
  };
}
