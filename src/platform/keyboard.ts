import { Keyboard } from 'react-native';

export function hideKeyboard(): void {
  Keyboard.dismiss();
}

/** The digits 0 to 9 on Arabic, Persian, Hindi and Thai keyboards. */
const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९๐๑๒๓๔๕๖๗๘๙';

/** Converts Arabic, Persian, Hindi and Thai digits to 0-9, and the Arabic decimal separator to a point. */
export const latinDigits = (typed: string) =>
  typed.replace(/[٠-٩۰-۹०-९๐-๙]/g, (digit) => String(DIGITS.indexOf(digit) % 10)).replace('٫', '.');

/** Cleans up a code that the user has typed or pasted: removes spaces and converts the digits to 0-9. */
export const typedCode = (typed: string) => latinDigits(typed).replace(/\s/g, '');
