/*
 * Tests which events Home selects, how their phase and remaining time are worked out, and how the
 * badge of a pack reads. The functions under test take the current time as an argument, so a fixed
 * `NOW` makes the results independent of the real clock. Events are built with times relative to
 * it.
 */
import type { CalendarEvent, CalendarEventType } from '@/data/records';
import { describeAcquireTypes } from './acquireTypes';
import { phaseOf, timeLeftText } from './eventTime';
import { packIdsOf, selectEvents, shownEvents } from './selectEvents';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
/**
 * `Date.UTC` counts months from zero, so this is noon on 10 May 2022.
 */
const NOW = Date.UTC(2022, 4, 10, 12);

/** `from` and `to` are in hours from now. The tests recognize an event by its title. */
const event = (
  title: string,
  type: CalendarEventType,
  from: number,
  to: number,
  more: Partial<CalendarEvent> = {},
): CalendarEvent => ({
  id: 1,
  type,
  title,
  visible: true,
  content: '',
  externalLink: '',
  showCountdown: false,
  images: [],
  start: new Date(NOW + from * HOUR).toISOString(),
  end: new Date(NOW + to * HOUR).toISOString(),
  properties: { pack_template_ids: type === 'pack' ? [7] : [] },
  ...more,
});

const selected = (...events: CalendarEvent[]) => selectEvents(events, NOW).map(({ title }) => title);

// The times sit just beside the limits, because hours are rounded toward zero. 999.5 becomes 999
// and stays, while 1000.5 becomes 1000 and is dropped. An end at -0.98 counts as 0 and stays;
// -1.02 counts as -1 and goes. The two spinner events start together, so the stable sort keeps
// them in input order.
test('Home shows events that are live, upcoming or just over, sorted by start', () => {
  expect(
    selected(
      event('far', 'iap', 999.5, 1100),
      event('too far', 'iap', 1000.5, 1100),
      event('over', 'pack', -9, -0.98),
      event('long over', 'pack', -9, -1.02),
      event('first of two', 'spinner', -2, 4),
      event('second of two', 'spinner', -2, 3),
      event('hidden', 'spinner', -2, 4, { visible: false }),
      event('crafting', 'crafting', -2, 4),
      event('pack without a pack', 'pack', -2, 4, { properties: { pack_template_ids: [] } }),
    ),
  ).toEqual(['over', 'first of two', 'second of two', 'far']);
});

// The reward gives its pack ID as the string '3', which must come out as a number. The other event
// has the default ID 7.
test('rewards aren’t shown, but their packs are loaded', () => {
  const events = selectEvents(
    [
      event('reward', 'reward', 1, 2, { properties: { pack_template_ids: ['3', 4] } }),
      event('pack', 'pack', 1, 2),
    ],
    NOW,
  );
  expect(packIdsOf(events)).toEqual([3, 7]);
  expect(shownEvents(events).map(({ title }) => title)).toEqual(['pack']);
});

// 47.5 hours are less than two whole days, so the countdown is used. 999 hours are 41.6 days, cut
// to 41. A past date also goes to the countdown, which answers with dashes.
test.each([
  [47.5, '47:30:00'],
  [48, '2 DAYS'],
  [999, '41 DAYS'],
  [-0.5, ' -- : -- '],
])('a date %d hours from now is shown as "%s"', (hours, text) => {
  expect(timeLeftText(new Date(NOW + hours * HOUR).toISOString(), NOW)).toBe(text);
});

// The start itself already counts as live, and the end itself as over.
test('an event is soon, then live, then over', () => {
  const { start, end } = event('', 'pack', 0, 1);
  expect([-1, 0, HOUR - 1, HOUR].map((passed) => phaseOf({ start, end }, NOW + passed))).toEqual([
    ...['soon', 'live', 'live', 'over'],
  ]);
});

// The expected text joins the prefix, the labels and the first background color with spaces. An
// empty prefix therefore leaves one space at the front, and the unknown type 'mystery' leaves two.
test.each([
  [['store'], undefined],
  [[], undefined],
  [['spinner'], 'Only Prize Wheel epicTier'],
  [['store', 'iap'], 'Store & Bundle superiorTier'],
  [['store', 'craft'], ' Craft superiorTier'],
  [['craft', 'reward'], 'Only Craft, Reward limitedTier'],
  [['store', 'zarn', 'iap'], 'Available via Zarn, Bundle superiorTier'],
  [['mystery'], '  epicTier'],
])('the badge of a pack with the acquire types %j has the text and color "%s"', (types, text) => {
  const words = describeAcquireTypes(types);
  expect(words && `${words.prefix} ${words.labels} ${words.background[0]}`).toBe(text);
});
