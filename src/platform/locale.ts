import { getLocales } from 'expo-localization';

/** The language code that the user put first in the phone's settings, such as "de-AT". */
export const deviceLocale = (): string | undefined => getLocales()[0]?.languageTag;
