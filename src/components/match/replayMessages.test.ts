/*
 * Checks what the replay reader reports and exactly when, on a fake clock. Each case lists
 * messages with their times. A helper plays them into a new reader and records every callback with
 * the time since the start, and the test compares that list with the expected one.
 */
import { createReplayReader } from './replayMessages';

// Jest's fake timers replace `Date` too, so `Date.now()` and the reader's timer advance together.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const health = (value: number) => ({ 7: { health: value, alive: value > 0 } });
const ENDED = { message: 'round_ended' };

/** Posts messages at the given times, and returns what is reported and when. All times are in milliseconds. */
function reportsFor(messages: [at: number, message: unknown][]) {
  const reports: [at: number, what: unknown][] = [];
  const start = Date.now();
  // Both callbacks write to one list, which also checks their order. The end is wrapped in an
  // object to tell it from plain health.
  const note = (what: unknown) => reports.push([Date.now() - start, what]);
  const reader = createReplayReader({ onHealth: note, onEnd: (last) => note({ end: last }) });
  for (const [at, message] of messages) {
    // Advances by what is left until `at`: from 200 to 300, that is 100. Times must therefore
    // ascend. Timers that are due on the way fire before the message is read.
    jest.advanceTimersByTime(start + at - Date.now());
    reader.read(typeof message === 'string' ? message : JSON.stringify(message));
  }
  // Long enough for a report that is still waiting, and for any surplus one to show up.
  jest.advanceTimersByTime(5000);
  return reports;
}

test.each<[string, messages: [number, unknown][], reports: [number, unknown][]]>([
  [
    'reports the first health immediately, then the latest of each second',
    [
      [0, health(100)],
      [300, health(80)],
      [900, health(60)],
      [2500, health(20)],
    ],
    [
      [0, health(100)],
      [1000, health(60)],
      [2500, health(20)],
    ],
  ],
  [
    'reports the end, even if more health follows within the same second',
    [
      [0, health(100)],
      [200, health(50)],
      [300, ENDED],
      [400, health(0)],
    ],
    [
      [0, health(100)],
      [1000, health(0)],
      [1000, { end: health(0) }],
    ],
  ],
  ['reports the end even without any health', [[0, ENDED]], [[0, { end: {} }]]],
  [
    'ignores all messages that aren’t about health',
    [
      [0, 'not JSON'],
      [1, null],
      [2, 5],
      [3, []],
      [4, { message: 'round_started' }],
      [5, health(9)],
      [1500, { message: 'bomb_planted' }],
    ],
    [[5, health(9)]],
  ],
])('the reader %s', (_, messages, reports) => {
  expect(reportsFor(messages)).toEqual(reports);
});
