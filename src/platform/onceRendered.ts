/** Doesn't wait for the screen to appear: on phones, another thread handles that. */
export const onceRendered = (next: () => void) => void setTimeout(next);
