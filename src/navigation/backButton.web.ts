import type { BackNavigation } from './backNavigation';

/** Index of the current history entry; 0 for the app's first one. */
const entryNow = (): number => {
  const state: unknown = window.history.state;
  const entry: unknown = state && typeof state === 'object' && Reflect.get(state, 'entry');
  return typeof entry === 'number' ? entry : 0;
};

/**
 * Handles the browser's back button: it goes back in the app, and leaves the page only if the app has no step back. For
 * that, the history gets one entry for each step.
 */
export function handleBackButton({ goBack, countSteps, listenToSteps }: BackNavigation): () => void {
  // A swipe from the edge opens the drawer. Without this, the browser might go back and leave the page.
  document.documentElement.style.overscrollBehavior = 'none';

  let entry = entryNow();
  /** Index of the last history entry. Those after the current one are left over from going back. */
  let lastEntry = entry;
  /** `history.go` is asynchronous. Nothing else may change the history until it has finished. */
  let isMoving = false;

  const adjust = () => {
    if (isMoving) return;
    const wanted = countSteps();
    // The browser's button may skip history entries that were added without a user gesture, so reuse existing ones.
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
    // Holding down the browser's back button opens a list, from which the user can go back several entries at once.
    if (wasPressed) for (let presses = from - entry; presses > 0; presses--) goBack();
    // Correct the history if the app refused to go back, or the user pressed "forward". Let screens react first.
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
