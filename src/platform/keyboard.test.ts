/*
 * Checks that digits of other scripts become 0-9.
 */
import { latinDigits, typedCode } from './keyboard';

test.each([
  ['an Arabic', '١٢٣٤٥٦٧٨٩٫٠'],
  ['a Persian', '۱۲۳۴۵۶۷۸۹٫۰'],
  ['a Hindi', '१२३४५६७८९.०'],
  ['a Thai', '๑๒๓๔๕๖๗๘๙.๐'],
])('a number can be typed on %s keyboard', (_, typed) => {
  expect(latinDigits(typed)).toBe('123456789.0');
});

test('a code may be typed with spaces', () => {
  // Mixes Latin and Persian digits, and ends with a line break as pasted text may.
  expect(typedCode(' 4071 ۸۲۳۶\n')).toBe('40718236');
});
