/** Points a millisecond: at this speed a screenful passes in a third of a second, and nobody sees a card. */
const FLYING = 2.5;

/** Milliseconds after such speed until a list counts as calm. */
const REST = 250;

const waiting = new Set<() => void>();
let isWatched = false;
let calmAt = 0;
let last = { list: undefined as unknown, top: 0, at: 0 };

function noteScroll({ target }: Event) {
  if (!(target instanceof Element)) return;
  const at = performance.now();
  const { scrollTop: top } = target;
  const isFlying = last.list === target && Math.abs(top - last.top) > FLYING * (at - last.at);
  if (isFlying) calmAt = at + REST;
  last = { list: target, top, at };
}

document.addEventListener('scroll', noteScroll, { capture: true, passive: true });

function watch() {
  isWatched = true;
  setTimeout(
    // After a long pause in the program its timers come first, and only then what has been scrolled meanwhile.
    () => requestAnimationFrame(runWaiting),
    calmAt - performance.now(),
  );
}

function runWaiting() {
  if (!isCalm()) {
    watch();
    return;
  }
  isWatched = false;
  for (const run of waiting) run();
  waiting.clear();
}

export const isCalm = (): boolean => performance.now() >= calmAt;

/** Runs at once, or as soon as no list flies by any more. Gives what calls it off. */
export function onceScrollSettles(run: () => void): () => void {
  if (isCalm()) {
    run();
    return () => {};
  }
  waiting.add(run);
  if (!isWatched) watch();
  return () => void waiting.delete(run);
}
