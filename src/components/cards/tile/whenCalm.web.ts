/** Points a millisecond: at this speed a screenful passes in a third of a second, and nobody sees a card. */
const FLYING = 2.5;

/** So many milliseconds after such speed a list is calm again; where frames come slowly, after three of them. */
const REST = 80;

const waiting = new Set<() => void>();
let calmAt = 0;
let last = { list: undefined as unknown, top: 0, at: 0 };

function noteScroll({ target }: Event) {
  if (!(target instanceof Element)) return;
  const at = performance.now();
  const { scrollTop: top } = target;
  const frame = at - last.at;
  const isFlying = last.list === target && Math.abs(top - last.top) > FLYING * frame;
  if (isFlying) calmAt = at + Math.max(REST, 3 * frame);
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
  for (const run of waiting) run();
  waiting.clear();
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
