/** Phones draw beside this code, so what comes next holds nothing up. */
export const onceRendered = (next: () => void) => void setTimeout(next);
