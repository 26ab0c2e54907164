/*
 * Pins down how ratings map to brackets, how brackets and levels share their looks, and how roles
 * and other texts are written.
 */
import { colors } from '@/theme/colors';
import {
  getRoleLogo,
  getRoleText,
  getRosterLevelBorder,
  getRosterLevelColor,
  getRosterOVRBorder,
  getRosterOVRBracket,
  getRosterOVRColor,
  getRosterOVRColorAlpha,
  sentenceCase,
} from './rating';

// The rows sit on both sides of the thresholds 71, 77, 85 and 92, which belong to the higher
// bracket. Ratings aren't rounded: 91.9 stays in bracket 4. Undefined and NaN fall into the lowest
// bracket.
test.each([
  [93, 5, colors.rosterFive],
  [92, 5, colors.rosterFive],
  [91.9, 4, colors.rosterFour],
  [85, 4, colors.rosterFour],
  [84, 3, colors.rosterThree],
  [77, 3, colors.rosterThree],
  [76.5, 2, colors.rosterTwo],
  [71, 2, colors.rosterTwo],
  [70, 1, colors.rosterOne],
  [0, 1, colors.rosterOne],
  [undefined, 1, colors.rosterOne],
  [Number.NaN, 1, colors.rosterOne],
])('a rating of %s is in bracket %s', (rating, bracket, color) => {
  expect(getRosterOVRBracket(rating)).toBe(bracket);
  expect(getRosterOVRColor(rating)).toBe(color);
  expect(getRosterOVRColorAlpha(rating)).toBe(`${color}15`);
  // A bracket looks the same as the level with the same number.
  expect(getRosterOVRBorder(rating)).toBe(getRosterLevelBorder(bracket));
  expect(getRosterLevelColor(bracket)).toBe(color);
});

// Covers a level below the range, one above it and none at all.
test('a roster without a level has no color and the plainest ring', () => {
  expect([0, 6, undefined].map(getRosterLevelColor)).toEqual(Array(3).fill('transparent'));
  expect([0, 6, undefined].map(getRosterLevelBorder)).toEqual(Array(3).fill(getRosterLevelBorder(1)));
});

test('roles have a short name and an icon', () => {
  const roles = ['Rifler', 'Entry Fragger', 'In Game Leader', 'Flex'];
  expect(roles.map(getRoleText)).toEqual(['Rifler', 'Entry', 'IGL', 'Flex']);
  expect(getRoleLogo('Entry Fragger')).toBe(getRoleLogo('Entry'));
  expect(getRoleLogo('In Game Leader')).toBe(getRoleLogo('Flex'));
  // Guards against the checks above passing just because every role has the same icon.
  expect(getRoleLogo('Rifler')).not.toBe(getRoleLogo('Flex'));
});

// Each word gets a capital, while existing capitals and repeated spaces are kept.
test.each([
  ['entry fragger', 'Entry Fragger'],
  ['IGL', 'IGL'],
  ['in  game', 'In  Game'],
])('"%s" becomes "%s"', (text, written) => {
  expect(sentenceCase(text)).toBe(written);
});
