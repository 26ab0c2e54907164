import type { Amount } from './amount';
import type { Image } from './images';

export type CalendarEventType = 'pack' | 'iap' | 'crafting' | 'spinner' | 'reward';

export interface CalendarEvent {
  id: Amount;
  type: CalendarEventType;
  title: string;
  start?: string;
  end?: string;
  visible: boolean;
  /** Markdown; may be empty. */
  content?: string;
  /** May be empty. */
  externalLink: string;
  showCountdown: boolean;
  images?: Image[];
  /** Only the first pack template is used. */
  properties: { pack_template_ids: Amount[]; [name: string]: unknown };
}

export interface CalendarTheme {
  /** #rrggbb */
  color: string;
  icon: 'pack' | 'crafting' | 'spinner' | 'reward';
}

/** Every event that touches a month, and a theme for every type that occurs. */
export interface MonthCalendar {
  events: CalendarEvent[];
  themes: Partial<Record<CalendarEventType, CalendarTheme>>;
}
