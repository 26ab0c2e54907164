/** Nothing grows: a browser measures lists as they are drawn, so they would stay too narrow. */
export const START_SIZE = 1;
