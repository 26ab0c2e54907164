/** Points a millisecond: at this speed a screenful passes in a third of a second, and nobody sees a card. */
const FLYING = 2.5;

/** Milliseconds after such speed until a list counts as calm. */
const REST = 250;

const waiting = new Set<() => void>();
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

if (typeof document !== 'undefined') {
  document.addEventListener('scroll', noteScroll, { capture: true, passive: true });
}

function runWaiting() {
  const rest = calmAt - performance.now();
  if (rest > 0) {
    setTimeout(runWaiting, rest);
    return;
  }
  // After a long pause in the program its timers come first, and only then what has been scrolled meanwhile.
  requestAnimationFrame(() => {
    if (performance.now() < calmAt) return runWaiting();
    for (const run of waiting) run();
    waiting.clear();
  });
}

/** Runs at once, or as soon as no list flies by any more. Gives what calls it off. */
export function whenCalm(run: () => void): () => void {
  if (performance.now() >= calmAt) {
    run();
    return () => {};
  }
  if (waiting.size === 0) setTimeout(runWaiting, REST);
  waiting.add(run);
  return () => void waiting.delete(run);
}
