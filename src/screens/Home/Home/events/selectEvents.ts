import type { CalendarEvent, CalendarEventType, PackTemplate } from '@/data/records';
import { HOUR } from '@/platform/time';

const MAX_HOURS_AHEAD = 1000;
const TYPES: CalendarEventType[] = ['iap', 'pack', 'reward', 'spinner'];

/** Whole hours from now, rounded toward zero: an event that ended less than an hour ago still has 0. */
const hoursTo = (date: string | undefined, now: number) => Math.trunc((Date.parse(date ?? '') - now) / HOUR);

export const disappearsAt = ({ end }: Pick<CalendarEvent, 'end'>) => end && Date.parse(end) + HOUR;

export function packIdOf({ properties }: Pick<CalendarEvent, 'properties'>): number | undefined {
  const id = properties?.pack_template_ids?.[0];
  return id === undefined ? undefined : Number(id);
}

const startOf = ({ start = '' }: CalendarEvent) => Date.parse(start) || 0;

export function selectEvents(events: readonly CalendarEvent[], now: number): CalendarEvent[] {
  return events
    .filter(
      (event) =>
        event.visible &&
        TYPES.includes(event.type) &&
        hoursTo(event.end, now) >= 0 &&
        !(hoursTo(event.start, now) >= MAX_HOURS_AHEAD) &&
        (event.type !== 'pack' || packIdOf(event) !== undefined),
    )
    .sort((one, other) => startOf(one) - startOf(other));
}

/** Leaves out reward events. Home only uses them to choose a pack to show. */
export const shownEvents = (selected: readonly CalendarEvent[]) =>
  selected.filter(({ type }) => type !== 'reward');

export const packIdsOf = (selected: readonly CalendarEvent[]) => [
  ...new Set(selected.flatMap((event) => packIdOf(event) ?? [])),
];

/** Returns the pack to offer when there are only reward events, which Home doesn't show. */
export const bestPack = (packs: readonly PackTemplate[]) =>
  packs.find(({ name, inventoryCount }) => name.includes('Diamond Pack') && inventoryCount > 0);
