/** On phones, another thread displays the screen, so `next` doesn't have to wait for that. */
export const onceRendered = (next: () => void) => void setTimeout(next);
