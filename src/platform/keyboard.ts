import { Keyboard } from 'react-native';

export function hideKeyboard(): void {
  Keyboard.dismiss();
}

/** Of Arabic, Persian, Hindi and Thai keyboards, each from 0 to 9. */
const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९๐๑๒๓๔๕๖๗๘๙';

/** Some keyboards have digits, and a decimal sign, of their own. */
export const latinDigits = (typed: string) =>
  typed.replace(/[٠-٩۰-۹०-९๐-๙]/g, (digit) => String(DIGITS.indexOf(digit) % 10)).replace('٫', '.');

/** A code that was sent or shown elsewhere: it is often typed in groups, or pasted with blanks around it. */
export const typedCode = (typed: string) => latinDigits(typed).replace(/\s/g, '');
