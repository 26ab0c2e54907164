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
import { standardName } from './standardName';

dayjs.extend(relativeTime);

/** Arabic has its plural for three to ten; from eleven on it counts "11 minute". */
const counted = (few: string, many: string) => (count: number) => `${count} ${count > 10 ? many : few}`;

Object.assign(arabic.relativeTime, {
  mm: counted('دقائق', 'دقيقة'),
  hh: counted('ساعات', 'ساعة'),
  dd: counted('أيام', 'يومًا'),
});

/** "5 minutes ago" in the app's language, and a minute later "6 minutes ago". */
export const useTimeAgo = (date: string | number): string =>
  useSyncExternalStore(eachMinute, () => {
    const now = dayjs();
    const then = dayjs(date);
    // The service's clock may be ahead of the phone's: nothing has happened "in a few seconds".
    const past = then.isAfter(now) ? now : then;
    return past.locale(standardName(i18n.language)).from(now);
  });

function eachMinute(listener: () => void): () => void {
  const timer = setInterval(listener, MINUTE);
  // Timers stand still while the phone sleeps.
  const stopWatching = onForeground(listener);
  return () => {
    clearInterval(timer);
    stopWatching();
  };
}
