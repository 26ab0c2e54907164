import dayjs from 'dayjs';
import arabic from 'dayjs/locale/ar';
import 'dayjs/locale/de';
import 'dayjs/locale/hi';
import 'dayjs/locale/id';
import 'dayjs/locale/pt-br';
import 'dayjs/locale/ru';
import 'dayjs/locale/th';
import 'dayjs/locale/zh-cn';
import relativeTime from 'dayjs/plugin/relativeTime';
import { useSyncExternalStore } from 'react';
import { onForeground } from '@/platform/foreground';
import { MINUTE } from '@/platform/time';
import { i18n } from './i18n';
import { standardCode } from './standardCode';

dayjs.extend(relativeTime);

/** Arabic uses the plural for 3 to 10, and the singular for 11 to 99: "10 minutes", but "11 minute". */
const pluralize = (few: string, many: string) => (count: number) => `${count} ${count > 10 ? many : few}`;

Object.assign(arabic.relativeTime, {
  mm: pluralize('دقائق', 'دقيقة'),
  hh: pluralize('ساعات', 'ساعة'),
  dd: pluralize('أيام', 'يومًا'),
});

/** Returns a text such as "5 minutes ago" in the app's language, and updates it every minute. */
export const useTimeAgo = (date: string | number): string =>
  useSyncExternalStore(eachMinute, () => {
    const now = dayjs();
    const then = dayjs(date);
    // The service's clock may be ahead of the phone's. Don't say that something happened "in a few seconds".
    const past = then.isAfter(now) ? now : then;
    return past.locale(standardCode(i18n.language)).from(now);
  });

function eachMinute(listener: () => void): () => void {
  const timer = setInterval(listener, MINUTE);
  // Timers don't run while the phone is asleep, so also update when the user returns to the app.
  const stopWatching = onForeground(listener);
  return () => {
    clearInterval(timer);
    stopWatching();
  };
}
