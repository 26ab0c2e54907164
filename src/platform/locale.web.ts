/** Phones use `expo-localization` for this. In browsers, it would do needless work. */
export const deviceLocale = (): string | undefined => navigator.language;

/** Tells screen readers how to pronounce the page, and browsers whether to use Chinese or Japanese character shapes. */
export function setPageLanguage(language: string): void {
  document.documentElement.lang = language;
}
