import type { WayBack } from './back';

/** Which of our history entries the browser stands on; 0 for the one the page was opened with. */
const entryNow = (): number => {
  const state: unknown = window.history.state;
  const entry: unknown = state && typeof state === 'object' && Reflect.get(state, 'entry');
  return typeof entry === 'number' ? entry : 0;
};

/**
 * Keeps as many history entries as there are steps back, so the browser's button goes back in the app and
 * leaves the page only from its first screen.
 */
export function followBack({ goBack, countSteps, listenToSteps }: WayBack): () => void {
  // A swipe from the edge opens the drawer. The browser would take it for its own "back" and leave the page.
  document.documentElement.style.overscrollBehavior = 'none';

  let entry = entryNow();
  /** The last entry that exists; those above the present one are left from steps already taken back. */
  let lastEntry = entry;
  /** `history.go` does its work later. Until then nothing else may touch the history. */
  let isMoving = false;

  const adjust = () => {
    if (isMoving) return;
    const wanted = countSteps();
    // Entries made without a touch are skipped by the browser's button, so an existing one is used again.
    const reachable = Math.min(wanted, lastEntry);
    if (entry !== reachable) {
      isMoving = true;
      window.history.go(reachable - entry);
      return;
    }
    while (entry < wanted) {
      entry += 1;
      window.history.pushState({ entry }, '');
    }
    lastEntry = Math.max(lastEntry, entry);
  };

  const moved = () => {
    const from = entry;
    entry = entryNow();
    const wasPressed = !isMoving;
    isMoving = false;
    // The button held down can go back several entries at once.
    if (wasPressed) for (let presses = from - entry; presses > 0; presses--) goBack();
    // Puts right what the app refused, and a "forward". Screens take their own steps a moment later.
    setTimeout(adjust);
  };

  window.addEventListener('popstate', moved);
  const stop = listenToSteps(adjust);
  adjust();
  return () => {
    window.removeEventListener('popstate', moved);
    stop();
  };
}
