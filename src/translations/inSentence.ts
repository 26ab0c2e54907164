import { i18n, RIGHT_TO_LEFT_LANGUAGE } from './i18n';

/** Unseen; what follows it is written from the left. */
const FROM_THE_LEFT = '\u200e';

/** A figure with its sign, as "$12.50" or "+8%": in an Arabic sentence the sign would stand behind it. */
export const inSentence = (figure: string): string =>
  i18n.language === RIGHT_TO_LEFT_LANGUAGE ? `${FROM_THE_LEFT}${figure}` : figure;
