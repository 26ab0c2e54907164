/*
 * Whoever taps impatiently means the first tap alone. A press begins a burst: every further tap on its spot belongs
 * to it, whatever has come beneath the finger meanwhile, and presses nothing.
 */

/** Milliseconds without a tap that end a burst. */
const QUIET = 1200;
/** So much is enough for what often comes up under the finger: whoever taps on at an ordinary pace gets on. */
export const SHORT_COOLDOWN = 600;
/** Milliseconds that a sheet stands still before a tap on that spot can be meant for it. */
const GLANCE = 600;
/** Within so many milliseconds of the first, a second tap is that of a double tap. */
const DOUBLE_TAP = 400;
/** Points between two taps of a finger that stays where it is. */
const FINGER = 24;

/** What React or a browser tells of a touch or a press. */
interface Touch {
  nativeEvent?: Touch;
  changedTouches?: ArrayLike<Touch>;
  screenX?: number;
  screenY?: number;
  pageX?: number;
  pageY?: number;
  timestamp?: number;
  timeStamp?: number;
}

/** The spot of the last press, and when its burst's latest tap came. */
let burst: { x: number; y: number; at: number; button?: object } = { x: Number.NaN, y: Number.NaN, at: 0 };
/** When the tap before the touch which is under way came, and the milliseconds between them. */
let before = 0;
let pause: number | undefined;
let sheetIsSeenAt = 0;
/** When the last tap on a way back counted. */
let steppedAt = Number.NEGATIVE_INFINITY;

/** Where and when it was. A key or a screen reader presses no place. */
export function readTouch(event: Touch = {}) {
  const { nativeEvent = event } = event;
  const touch = nativeEvent.changedTouches?.[0] ?? nativeEvent;
  return {
    // On iPhones `pageX` counts from the modal's corner. Other phones give no `screenX`.
    x: touch.screenX ?? touch.pageX ?? 0,
    y: touch.screenY ?? touch.pageY ?? 0,
    // A busy app hears of a tap later.
    at: touch.timestamp ?? nativeEvent.timeStamp ?? performance.now(),
  };
}

/** Whether it is the spot of the last press. */
const isThere = (x: number, y: number) => Math.hypot(x - burst.x, y - burst.y) < FINGER;

/**
 * The app's root tells of every touch, also of those that meet a veil, a spinner or nothing at all. It does so as they
 * begin: what they meet may be gone before they end.
 */
export function recordTouch(event: Touch): number {
  const { x, y, at } = readTouch(event);
  const isUnseen = performance.now() < sheetIsSeenAt;
  pause = !isThere(x, y) ? Number.POSITIVE_INFINITY : isUnseen ? 0 : at - burst.at;
  before = burst.at;
  if (pause < QUIET) burst.at = at;
  return pause;
}

/** The finger scrolls, which is no tap. */
export function cancelTouch(): void {
  if (pause !== undefined) burst.at = before;
  pause = undefined;
}

interface Pressed {
  /** Tells it from all others. */
  button?: object;
  /** Milliseconds of quiet that it needs when it was itself the last to be pressed. */
  cooldown?: number;
  /** Little quiet is enough, whatever was pressed before it. */
  shortCooldown?: boolean;
}

/** Whether a press counts. */
export function acceptPress(
  event: Touch = {},
  { button, cooldown = QUIET, shortCooldown = false }: Pressed = {},
): boolean {
  const tap = readTouch(event);
  if (!tap.x) return true;
  // Of a mouse the root has not told.
  const quiet = pause ?? recordTouch(event);
  pause = undefined;
  const needed = shortCooldown ? SHORT_COOLDOWN : button === burst.button ? Math.min(cooldown, QUIET) : QUIET;
  if (quiet < needed) return false;
  burst = { ...tap, button };
  return true;
}

/** For what isn't told where it was pressed: whether the touch that pressed it belongs to a burst elsewhere. */
export function isRepeatedTap(): boolean {
  const quiet = pause ?? QUIET;
  pause = undefined;
  return quiet < QUIET;
}

/**
 * Whether a press on a way back counts. All of them are one button: whoever goes on and on means it. But a double tap
 * is one step: nobody has seen yet what a second one would close, such as a trade that is being put together.
 */
export function acceptBackPress(event?: Touch): boolean {
  const { x, y, at } = readTouch(event);
  const isSecond = isThere(x, y) && Math.abs(at - steppedAt) < DOUBLE_TAP;
  if (!acceptPress(event, { button: acceptBackPress, cooldown: 0 }) || isSecond) return false;
  steppedAt = at;
  return true;
}

/** A sheet comes up, and is in its place after so many milliseconds. Gives what to call should it go before. */
export function guardOpeningSheet(duration: number): () => void {
  const seenAt = performance.now() + duration + GLANCE;
  sheetIsSeenAt = seenAt;
  return () => {
    if (sheetIsSeenAt === seenAt) sheetIsSeenAt = 0;
  };
}

/** What a sheet asks is known only now, and has to be seen as well. */
export function guardNewQuestion(): void {
  sheetIsSeenAt = Math.max(sheetIsSeenAt, performance.now() + GLANCE);
}
