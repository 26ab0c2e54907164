/** Standard codes for the languages. The service uses its own for some, such as "in-HI" for Hindi. */
const STANDARD_CODES = new Map([
  ['bh-ID', 'id'],
  ['de-DE', 'de'],
  ['in-HI', 'hi'],
  ['pt-BR', 'pt-br'],
  ['ru-RU', 'ru'],
  ['sa-AR', 'ar'],
  ['th-TH', 'th'],
  ['zh-CN', 'zh-cn'],
]);

/** Converts one of the app's language codes to the one that browsers and the date library use. */
export const standardCode = (language: string): string => STANDARD_CODES.get(language) ?? 'en';
