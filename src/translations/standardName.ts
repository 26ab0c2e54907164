/** The service has names of its own for some languages: India's Hindi is "in-HI". */
const STANDARD_NAMES = new Map([
  ['bh-ID', 'id'],
  ['de-DE', 'de'],
  ['in-HI', 'hi'],
  ['pt-BR', 'pt-br'],
  ['ru-RU', 'ru'],
  ['sa-AR', 'ar'],
  ['th-TH', 'th'],
  ['zh-CN', 'zh-cn'],
]);

/** What browsers and the date library call a language of the app. */
export const standardName = (language: string): string => STANDARD_NAMES.get(language) ?? 'en';
