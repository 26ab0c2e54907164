/** "$41,250", or a dash for no salary. */
export const salaryText = (salary = 0): string => `$${salary ? salary.toLocaleString('en-US') : '–'}`;
