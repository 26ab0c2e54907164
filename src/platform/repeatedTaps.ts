/*
 * Guards against repeated taps. A user who taps the same spot several times in a row means only the first tap, even if
 * another button has appeared under the finger in the meantime: a double tap on "Buy" must not press "Confirm" too.
 *
 * A tap is a repeated tap if it hits the spot of the last press before the cooldown is over. It presses nothing, and
 * the cooldown starts again. The cooldown depends on the button that is tapped, not on the last one:
 * - By default, it takes 1.2 seconds.
 * - With `shortCooldown`, it takes 0.6 seconds. For buttons such as "Next", which follow each other on the same spot.
 * - With `cooldown`, the same button can be pressed again sooner.
 *
 * A sheet or dialog may open just before a tap that wasn't meant for its buttons. So until the user has had time to see
 * it, a tap on the spot of the last press is a repeated tap, no matter how long ago that press was.
 *
 * The navigator reports touches to `recordTouch`. Buttons call `acceptPress` when they are pressed, and do nothing
 * if it returns false.
 */

/** Default cooldown, in milliseconds. */
const COOLDOWN = 1200;
/** Cooldown for buttons that follow each other on the same spot, in milliseconds. */
export const SHORT_COOLDOWN = 600;
/** How long users need to notice a newly opened sheet, in milliseconds. */
const TIME_TO_SEE = 600;
/** Longest time between the two taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 400;
/** Taps that are less than this many points apart are on the same spot. */
const SPOT_SIZE = 24;

/** The fields of React Native's and the browser's touch and press events that are needed here. */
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

/** The last accepted press. `at` is the time of this press, or of the last repeated tap since. */
let lastPress: { x: number; y: number; at: number; button?: object } = {
  x: Number.NaN,
  y: Number.NaN,
  at: 0,
};
/**
 * Milliseconds from the last press or repeated tap to the current touch: Infinity if that touch is on another spot, 0
 * if a sheet has just opened, undefined if there is no touch to judge.
 */
let sinceLastTap: number | undefined;
/** Value of `lastPress.at` before the latest touch. It is restored if the touch turns out to be a scroll. */
let previousTapAt = 0;
/** When the user has had enough time to see the last opened sheet. */
let sheetSeenAt = 0;
let lastBackPressAt = Number.NEGATIVE_INFINITY;

/** A press by keyboard has the position 0, 0. */
export function readTouch(event: Touch = {}) {
  const { nativeEvent = event } = event;
  const touch = nativeEvent.changedTouches?.[0] ?? nativeEvent;
  return {
    // On iPhones, `pageX` is relative to the modal. Android only has `pageX`.
    x: touch.screenX ?? touch.pageX ?? 0,
    y: touch.screenY ?? touch.pageY ?? 0,
    // While the app is busy, events arrive late. So use the time of the touch itself.
    at: touch.timestamp ?? nativeEvent.timeStamp ?? performance.now(),
  };
}

const isOnLastSpot = (x: number, y: number) => Math.hypot(x - lastPress.x, y - lastPress.y) < SPOT_SIZE;

/**
 * Call at the start of every touch, even one that hits an overlay, a spinner or nothing. By the end, the touch's target
 * may be gone.
 */
export function recordTouch(event: Touch): number {
  const { x, y, at } = readTouch(event);
  const isSheetOpening = performance.now() < sheetSeenAt;
  sinceLastTap = !isOnLastSpot(x, y) ? Number.POSITIVE_INFINITY : isSheetOpening ? 0 : at - lastPress.at;
  previousTapAt = lastPress.at;
  if (sinceLastTap < COOLDOWN) lastPress.at = at;
  return sinceLastTap;
}

/** Called when the current touch turns into a scroll, which must not count as a tap. */
export function cancelTouch(): void {
  if (sinceLastTap !== undefined) lastPress.at = previousTapAt;
  sinceLastTap = undefined;
}

interface PressOptions {
  /** Identifies the button. Any object that stays the same between renders, such as a ref. */
  button?: object;
  /** Cooldown if the last press was on this same button, in milliseconds, up to `COOLDOWN`. Needs `button`. */
  cooldown?: number;
  /** Uses `SHORT_COOLDOWN` instead of `cooldown`. For buttons that follow each other on the same spot. */
  shortCooldown?: boolean;
}

export function acceptPress(
  event: Touch = {},
  { button, cooldown = COOLDOWN, shortCooldown = false }: PressOptions = {},
): boolean {
  const tap = readTouch(event);
  // A press by keyboard has no position. It is never a repeated tap.
  if (!tap.x) return true;
  // The root view doesn't record mouse clicks, so record this one now.
  const elapsed = sinceLastTap ?? recordTouch(event);
  sinceLastTap = undefined;
  const isSameButton = button === lastPress.button;
  const required = shortCooldown ? SHORT_COOLDOWN : isSameButton ? Math.min(cooldown, COOLDOWN) : COOLDOWN;
  if (elapsed < required) return false;
  lastPress = { ...tap, button };
  return true;
}

/**
 * Whether the current touch is a repeated tap. Only for the bottom tabs: `acceptPress` needs a position, which their
 * press events don't have.
 */
export function isRepeatedTap(): boolean {
  const elapsed = sinceLastTap ?? COOLDOWN;
  sinceLastTap = undefined;
  return elapsed < COOLDOWN;
}

/**
 * `acceptPress` for buttons that go back or close something. Accepts quick taps in a row, because users go back several
 * screens that way, but not double taps: the second tap would close a screen that the user hasn't seen yet.
 */
export function acceptBackPress(event?: Touch): boolean {
  const { x, y, at } = readTouch(event);
  const isDoubleTap = isOnLastSpot(x, y) && Math.abs(at - lastBackPressAt) < DOUBLE_TAP;
  // All back buttons count as the same button, so that going back several screens needs no cooldown.
  if (!acceptPress(event, { button: acceptBackPress, cooldown: 0 }) || isDoubleTap) return false;
  lastBackPressAt = at;
  return true;
}

/**
 * Call when a sheet starts to open, with the duration of its animation in milliseconds. Returns a function to call if
 * the sheet closes: from then on, taps count normally again.
 */
export function guardOpeningSheet(duration: number): () => void {
  const seenAt = performance.now() + duration + TIME_TO_SEE;
  sheetSeenAt = seenAt;
  return () => {
    if (sheetSeenAt === seenAt) sheetSeenAt = 0;
  };
}

/** Ignores repeated taps for a moment. Call when an open sheet changes, for example after its price has loaded. */
export function guardNewQuestion(): void {
  sheetSeenAt = Math.max(sheetSeenAt, performance.now() + TIME_TO_SEE);
}
