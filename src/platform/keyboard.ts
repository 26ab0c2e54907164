import { Keyboard } from 'react-native';

export function hideKeyboard(): void {
  Keyboard.dismiss();
}

const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९๐๑๒๓๔๕๖๗๘๙';

/** Converts Arabic, Persian, Hindi and Thai digits to 0-9, and the Arabic decimal separator to a point. */
export const latinDigits = (typed: string) =>
  typed.replace(/[٠-٩۰-۹०-९๐-๙]/g, (digit) => String(DIGITS.indexOf(digit) % 10)).replace('٫', '.');

export const typedCode = (typed: string) => latinDigits(typed).replace(/\s/g, '');
