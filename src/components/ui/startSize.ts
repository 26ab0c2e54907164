/** How large things are when they begin to come in. */
export const START_SIZE = 0.95;
