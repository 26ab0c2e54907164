import { i18n, RIGHT_TO_LEFT_LANGUAGE } from './i18n';

/** Invisible Unicode character that keeps the signs and digits after it in left-to-right order. */
const LEFT_TO_RIGHT_MARK = '\u200e';

/** Call this for numbers with a sign, such as "$12.50" or "+8%". In an Arabic text, the sign would move to the end. */
export const keepSignFirst = (figure: string): string =>
  i18n.language === RIGHT_TO_LEFT_LANGUAGE ? `${LEFT_TO_RIGHT_MARK}${figure}` : figure;
