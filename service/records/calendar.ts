import type { CalendarEventType, CalendarTheme } from '@/data/records/calendar';
import type { Image } from './images';

export type * from '@/data/records/calendar';

export interface CalendarEvent {
  id: number;
  type: CalendarEventType;
  title: string;
  start: string;
  end: string;
  /** Whether the app may show the event. */
  visible: boolean;
  /** Text in Markdown. May be empty. */
  content: string;
  /** URL of a web page. May be empty. */
  externalLink: string;
  showCountdown: boolean;
  images: Image[];
  /** The app only uses the first of `pack_template_ids`. The list may be empty. */
  properties: { pack_template_ids: number[]; [name: string]: unknown };
}

/** All events that take place in a month, even in part, and a theme for each type among them. */
export interface MonthCalendar {
  events: CalendarEvent[];
  themes: Partial<Record<CalendarEventType, CalendarTheme>>;
}
