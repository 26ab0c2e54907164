import type { CalendarEvent, CalendarEventType, CalendarTheme, MonthCalendar } from '@service/records';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { webAddress } from '../world/addresses';
import type { Clock } from '../world/clock';
import { domainState } from '../world/parts';
import { REPEAT_INTERVAL, repeatsSince } from '../world/repeats';
import { HOUR } from '../world/time';

/** In hours, like `from` and `to` in `PLANS`. */
const DAYS = 24;

/** The same colors as the dots in the app's calendar, which has none for `iap`. */
const THEMES: Record<CalendarEventType, CalendarTheme> = {
  pack: { color: '#99cc66', icon: 'pack' },
  iap: { color: '#99cc66', icon: 'pack' },
  crafting: { color: '#1199ee', icon: 'crafting' },
  spinner: { color: '#ffaa22', icon: 'spinner' },
  reward: { color: '#bb66cc', icon: 'reward' },
};

interface EventPlan {
  categoryId?: number;
  type: CalendarEventType;
  title: string;
  /** Start of the event, in hours since the world was created. */
  from: number;
  to: number;
  content: string;
  /** Part of the name of the pack that the event is about. */
  pack?: string;
  image?: string;
  /** Path of a web page with more details. */
  page?: string;
}

/** Events in every state: long over, just ended, live, and starting in minutes, hours, days and weeks. */
const PLANS: EventPlan[] = [
  {
    type: 'reward',
    title: 'Founders Week',
    from: -24 * DAYS,
    to: -17 * DAYS,
    content: 'Thank you for **five years** of collecting.',
  },
  {
    type: 'pack',
    title: 'Autumn Finals',
    from: -0.9,
    to: -0.3,
    pack: 'Autumn',
    content: 'Cards from the autumn finals.',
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
    image: '/art/prize/golden-wheel.png',
    content: 'The jackpot is waiting at the prize wheel.',
  },
  {
    type: 'iap',
    title: 'Double Bonus',
    from: 0.05,
    to: 6 * DAYS,
    image: '/art/prize/nuvcoins.png',
    content: 'Six days of extra with every top-up.',
  },
  {
    type: 'spinner',
    title: 'Night at the Wheel',
    from: 1.5,
    to: 20,
    image: '/art/prize/lucky-wheel.png',
    content: 'Still awake? Take a spin.',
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
    content: 'Climb the ranks and win a Diamond Pack.',
    page: '/social',
  },
  {
    type: 'spinner',
    title: 'Week of the Wheel',
    from: 20 * DAYS,
    to: 27 * DAYS,
    image: '/art/prize/golden-wheel.png',
    content: 'Seven days to hit the jackpot.',
  },
  {
    type: 'spinner',
    title: 'Lucky Monday',
    from: 32 * DAYS,
    to: 33 * DAYS,
    content: '',
    image: '/art/prize/lucky-wheel.png',
  },
  {
    categoryId: 2,
    type: 'pack',
    title: 'Streamer Weekend',
    from: -1 * DAYS,
    to: 2 * DAYS,
    pack: 'Streamer Premium',
    content: 'Streamer cards, all Superior or better.',
  },
];

type DatedEvent = CalendarEvent & { categoryId: number };

/** The calendar's events on their first dates. `occurrencesIn` repeats them. */
const firstEvents = domainState(({ catalogue, clock }) =>
  PLANS.map((plan, index): DatedEvent => {
    const { type, title, from, to, content, pack, page, categoryId = 1 } = plan;
    const template = catalogue.packTemplates.find(({ name }) => pack !== undefined && name.includes(pack));
    const id = index + 1;
    const image = (name: string, url: string) => ({
      id: id * 10 + name.length,
      name,
      url,
      parentType: 'calendar_event',
      parentId: id,
    });
    const itemImage = plan.image ?? template?.images[0]?.url ?? '/art/prize/event-ticket.png';
    return {
      id,
      categoryId,
      type,
      title,
      content,
      start: new Date(clock.start + from * HOUR).toISOString(),
      end: new Date(clock.start + to * HOUR).toISOString(),
      visible: true,
      externalLink: page ? webAddress(page) : '',
      showCountdown: to - from < 7 * DAYS,
      images: [image('item_image', itemImage), image('cover', `/art/event/${id}/cover.png`)],
      properties: { pack_template_ids: template ? [template.id] : [] },
    };
  }),
);

/**
 * Returns the event with its dates in a month. Events repeat every `REPEAT_INTERVAL`, except those that had ended
 * before the world was created. The next dates are announced only once the last ones are over, so that an event is
 * never both live and upcoming.
 */
function occurrencesIn(
  month: { start: number; end: number },
  event: DatedEvent,
  { start: worldStart, now }: Clock,
) {
  const [start, end] = [Date.parse(event.start), Date.parse(event.end)];
  const isRepeated = end > worldStart;
  const announced = isRepeated && end <= now() ? repeatsSince(end, now()) + 1 : 0;
  const last = Math.min(announced, repeatsSince(start, month.end - 1));
  return [last - 1, last].flatMap((round): DatedEvent[] => {
    const [from, to] = [start + round * REPEAT_INTERVAL, end + round * REPEAT_INTERVAL];
    if (round < 0 || from >= month.end || to < month.start) return [];
    const id = event.id + round * PLANS.length;
    return [{ ...event, id, start: new Date(from).toISOString(), end: new Date(to).toISOString() }];
  });
}

export const calendar: Domain = ({ api, world }) => {
  api.get('calendar/:year/:month', ({ path, query }): MonthCalendar => {
    const year = path.id('year');
    const month = path.id('month');
    if (month > 12) refuse('This month doesn’t exist.');
    const first = Date.UTC(year, month - 1, 1);
    const next = Date.UTC(year, month, 1);
    const events = firstEvents(world)
      .filter(({ categoryId }) => categoryId === (query.number('categoryId') || 1))
      .flatMap((event) => occurrencesIn({ start: first, end: next }, event, world.clock));
    return { events, themes: Object.fromEntries(events.map(({ type }) => [type, THEMES[type]])) };
  });

  api.get('spotlight', () => []);
};
