import { inSentence } from '@/translations/inSentence';

/** "$41,250", or a dash for no salary. */
export const salaryText = (salary = 0): string =>
  inSentence(`$${salary ? salary.toLocaleString('en-US') : '–'}`);
