import type { CalendarEvent, CalendarEventType, CalendarTheme, MonthCalendar } from '@service/records';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { webAddress } from '../world/addresses';
import { part } from '../world/parts';
import { HOUR } from '../world/time';

const DAYS = 24;

/** The colours are those of the dots in the app's month. */
const THEMES: Record<CalendarEventType, CalendarTheme> = {
  pack: { color: '#99cc66', icon: 'pack' },
  iap: { color: '#99cc66', icon: 'pack' },
  crafting: { color: '#1199ee', icon: 'crafting' },
  spinner: { color: '#ffaa22', icon: 'spinner' },
  reward: { color: '#bb66cc', icon: 'reward' },
};

interface Plan {
  categoryId?: number;
  type: CalendarEventType;
  title: string;
  /** Hours from now. */
  from: number;
  to: number;
  content: string;
  /** Part of the pack's name. */
  pack?: string;
  /** What shows it when no pack does. */
  picture?: string;
  /** A page on the web that tells more. */
  page?: string;
}

/** Some are over, one just now; some are live; the others begin in minutes, hours, days and weeks. */
const PLANS: Plan[] = [
  {
    type: 'reward',
    title: 'Founders Week',
    from: -24 * DAYS,
    to: -17 * DAYS,
    content: 'Thank you for **five years** of collecting.',
  },
  {
    type: 'pack',
    title: 'Last Call',
    from: -0.9,
    to: -0.3,
    pack: 'Last Call',
    content: 'The last packs of a limited run.',
  },
  {
    type: 'pack',
    title: 'Weekend Pack',
    from: -1 * DAYS,
    to: 2 * DAYS,
    pack: 'Weekend',
    content: '# Harbour Open\n\nTournament cards, this weekend only.',
  },
  {
    type: 'spinner',
    title: 'Golden Wheel',
    from: -5,
    to: 30,
    picture: '/art/prize/golden-wheel.png',
    content: 'The jackpot of the prize wheel is waiting.',
  },
  {
    type: 'iap',
    title: 'Double Bonus',
    from: 0.05,
    to: 3 * DAYS,
    picture: '/art/prize/nuvcoins.png',
    content: 'Three days of extra with every top-up.',
  },
  {
    type: 'pack',
    title: 'Premium Night',
    from: 1.5,
    to: 20,
    pack: '2022 Premium',
    content: 'One night, every card Uncommon or better.',
  },
  {
    type: 'crafting',
    title: 'Crafting Days',
    from: 1 * DAYS,
    to: 6 * DAYS,
    content: 'New plans for your dupes:\n\n- Uncommon\n- Superior\n- Epic',
  },
  { type: 'pack', title: 'Winter Finals', from: 6 * DAYS, to: 20 * DAYS, pack: 'Winter', content: '' },
  {
    type: 'reward',
    title: 'Diamond Hunt',
    from: 9 * DAYS,
    to: 16 * DAYS,
    pack: 'Diamond',
    content: 'Play, climb and win a Diamond Pack.',
    page: '/social',
  },
  {
    type: 'spinner',
    title: 'Lucky Monday',
    from: 32 * DAYS,
    to: 33 * DAYS,
    content: '',
    picture: '/art/prize/lucky-wheel.png',
  },
  {
    categoryId: 2,
    type: 'pack',
    title: 'Streamer Weekend',
    from: -1 * DAYS,
    to: 2 * DAYS,
    pack: 'Streamer Premium',
    content: 'Streamer cards, every one Superior or better.',
  },
];

const calendarEvents = part(({ catalogue, clock }) =>
  PLANS.map((plan, place): CalendarEvent & { categoryId: number } => {
    const { type, title, from, to, content, pack, page, categoryId = 1 } = plan;
    const template = catalogue.packTemplates.find(({ name }) => pack !== undefined && name.includes(pack));
    const id = place + 1;
    const picture = (name: string, url: string) => ({
      id: id * 10 + name.length,
      name,
      url,
      parentType: 'calendar_event',
      parentId: id,
    });
    const itemImage = plan.picture ?? template?.images[0]?.url ?? '/art/prize/event-ticket.png';
    return {
      id,
      categoryId,
      type,
      title,
      content,
      start: clock.date(from * HOUR),
      end: clock.date(to * HOUR),
      visible: true,
      externalLink: page ? webAddress(page) : '',
      showCountdown: to - from < 7 * DAYS,
      images: [picture('item_image', itemImage), picture('cover', `/art/event/${id}/cover.png`)],
      properties: { pack_template_ids: template ? [template.id] : [] },
    };
  }),
);

export const calendar: Domain = ({ api, world }) => {
  api.get('calendar/:year/:month', ({ path, query }): MonthCalendar => {
    const year = path.id('year');
    const month = path.id('month');
    if (month > 12) refuse('There is no such month.');
    const first = Date.UTC(year, month - 1, 1);
    const next = Date.UTC(year, month, 1);
    const events = calendarEvents(world).filter(
      ({ categoryId, start, end }) =>
        categoryId === (query.number('categoryId') || 1) &&
        Date.parse(start) < next &&
        Date.parse(end) >= first,
    );
    return { events, themes: Object.fromEntries(events.map(({ type }) => [type, THEMES[type]])) };
  });

  api.get('spotlight', () => []);
};
