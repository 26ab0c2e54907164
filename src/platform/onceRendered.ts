/** Calls `next` right away: phones render on another thread, so `next` can't delay what the user sees. */
export const onceRendered = (next: () => void) => void setTimeout(next);
