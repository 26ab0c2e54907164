/** Phones draw beside this code, so what comes next holds nothing up. */
export const onceDrawn = (next: () => void) => void setTimeout(next);
