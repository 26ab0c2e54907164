import { getLocales } from 'expo-localization';

/** Such as "de-AT". */
export const deviceLocale = (): string | undefined => getLocales()[0]?.languageTag;

/** Only browsers need this. */
export const setPageLanguage = (_language: string): void => undefined;
