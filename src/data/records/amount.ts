/** A number, which may be sent as text. `Number` converts either, for example to compare ids. */
export type Amount = number | string;
