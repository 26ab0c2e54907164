/** Points per millisecond. At this speed, a screenful passes in a third of a second, too fast to make out a card. */
const FAST_SCROLL = 2.5;

/** Milliseconds after fast scrolling until a list counts as settled. */
const SETTLE_TIME = 250;

const queue = new Set<() => void>();
let isScheduled = false;
let settledAt = 0;
let last = { list: undefined as unknown, top: 0, at: 0 };

function recordScroll({ target }: Event) {
  if (!(target instanceof Element)) return;
  const at = performance.now();
  const { scrollTop: top } = target;
  const isFast = last.list === target && Math.abs(top - last.top) > FAST_SCROLL * (at - last.at);
  if (isFast) settledAt = at + SETTLE_TIME;
  last = { list: target, top, at };
}

document.addEventListener('scroll', recordScroll, { capture: true, passive: true });

function schedule() {
  isScheduled = true;
  setTimeout(
    // If the page was busy, this timer can run before pending scroll events. Let them update `settledAt` first.
    () => requestAnimationFrame(runQueue),
    settledAt - performance.now(),
  );
}

function runQueue() {
  if (!hasScrollSettled()) {
    schedule();
    return;
  }
  isScheduled = false;
  for (const run of queue) run();
  queue.clear();
}

export const hasScrollSettled = (): boolean => performance.now() >= settledAt;

/** Calls `run` immediately, or if a list is scrolling fast, once it has settled. Returns a function that cancels it. */
export function onceScrollSettles(run: () => void): () => void {
  if (hasScrollSettled()) {
    run();
    return () => {};
  }
  queue.add(run);
  if (!isScheduled) schedule();
  return () => void queue.delete(run);
}
