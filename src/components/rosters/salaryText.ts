import { keepSignFirst } from '@/translations/keepSignFirst';

/** "$41,250", or a dash for no salary. */
export const salaryText = (salary = 0): string =>
  keepSignFirst(`$${salary ? salary.toLocaleString('en-US') : '–'}`);
