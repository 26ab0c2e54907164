/** A number, or a text that holds one: `Number` reads both, also to compare ids. */
export type Amount = number | string;
