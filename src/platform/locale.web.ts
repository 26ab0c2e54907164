/** The module of the phones formats numbers in every language of the browser first, which takes a while. */
export const deviceLocale = (): string | undefined => navigator.language;

/** For voices that read the page aloud, and because Chinese letters look otherwise in Chinese than in Japanese. */
export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}
