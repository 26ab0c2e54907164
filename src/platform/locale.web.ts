/** The module of the phones formats numbers in every language of the browser first, which takes a while. */
export const deviceLocale = (): string | undefined => navigator.language;
