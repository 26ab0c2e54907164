/** Doesn't use `expo-localization` like the phones: it would first format numbers in all of the browser's languages. */
export const deviceLocale = (): string | undefined => navigator.language;

/** Tells screen readers how to pronounce the page, and browsers to use Chinese instead of Japanese character shapes. */
export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}
