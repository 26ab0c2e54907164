import type { Amount } from './amount';
import type { Image } from './images';

export type CalendarEventType = 'pack' | 'iap' | 'crafting' | 'spinner' | 'reward';

export interface CalendarEvent {
  id: Amount;
  type: CalendarEventType;
  title: string;
  start?: string;
  end?: string;
  /** Whether the Home tab may show the event. The calendar shows it either way. */
  visible: boolean;
  /** Text in Markdown. May be empty. */
  content?: string;
  /** May be empty. */
  externalLink: string;
  showCountdown: boolean;
  images?: Image[];
  /** The app only uses the first of `pack_template_ids`. The list may be empty. */
  properties: { pack_template_ids: Amount[]; [name: string]: unknown };
}

export interface CalendarTheme {
  /** A hex code, such as '#99cc66'. */
  color: string;
  icon: 'pack' | 'crafting' | 'spinner' | 'reward';
}

/** All events that take place in a month, even in part, and a theme for each type among them. */
export interface MonthCalendar {
  events: CalendarEvent[];
  themes: Partial<Record<CalendarEventType, CalendarTheme>>;
}
