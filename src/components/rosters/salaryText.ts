import { keepSignFirst } from '@/translations/keepSignFirst';

/** Formats a salary, such as "$41,250". Without one, the amount is a dash. */
export const salaryText = (salary = 0, dash = '–'): string =>
  keepSignFirst(`$${salary ? salary.toLocaleString('en-US') : dash}`);
