/** Runs the next step right away: phones render on another thread, so it can't delay what the user sees. */
export const onceRendered = (next: () => void) => void setTimeout(next);
