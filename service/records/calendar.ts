import type { CalendarEventType, CalendarTheme } from '@/data/records/calendar';
import type { Image } from './images';

export type * from '@/data/records/calendar';

export interface CalendarEvent {
  id: number;
  type: CalendarEventType;
  title: string;
  start: string;
  end: string;
  visible: boolean;
  /** Markdown; may be empty. */
  content: string;
  /** May be empty. */
  externalLink: string;
  showCountdown: boolean;
  images: Image[];
  /** Only the first pack template is used. */
  properties: { pack_template_ids: number[]; [name: string]: unknown };
}

/** Every event that touches a month, and a theme for every type that occurs. */
export interface MonthCalendar {
  events: CalendarEvent[];
  themes: Partial<Record<CalendarEventType, CalendarTheme>>;
}
