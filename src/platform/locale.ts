import { getLocales } from 'expo-localization';

/** The language code that the user put first in the phone's settings, such as "de-AT". */
export const deviceLocale = (): string | undefined => getLocales()[0]?.languageTag;

/** Phones know the language of what they show. */
export const setPageLanguage = (_language: string): void => undefined;
