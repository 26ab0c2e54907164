/*
 * Runs the validators over tables of input and expected result, so a new edge case is just one
 * more row.
 */
import {
  checkPassword,
  checkPasswordConfirm,
  isValidEmail,
  isValidUsername,
  newPasswordProblem,
} from './validation';

test.each([
  ['mina@home.test', true],
  ['first.last+cards@mail.home.de', true],
  ['mina@дом.рф', true],
  ['"mina moon"@home.test', true],
  ['', false],
  ['mina@home', false],
  ['mina@home.t', false],
  ['mina@home..test', false],
  ['mina@moon@home.test', false],
  ['.mina@home.test', false],
  ['mi..na@home.test', false],
  [' mina@home.test', false],
  ['mina@home.test\n', false],
])('the email address %j is valid: %s', (email, isValid) => {
  expect(isValidEmail(email)).toBe(isValid);
});

// The rows sit on both sides of the limits: 4 and 17 characters fail, 5 and 16 pass. The six
// spaces are long enough but blank.
test.each([
  ['mina', false],
  ['minam', true],
  ['mi na', true],
  ['minaminaminamina', true],
  ['minaminaminaminam', false],
  ['      ', false],
  ['mina*moon', false],
  ['moon ass', false],
])('the username %j is valid: %s', (username, isValid) => {
  expect(isValidUsername(username)).toBe(isValid);
});

// `abcde1` has exactly 6 characters and fails, `abcdef1` has 7 and passes. The Arabic digit
// doesn't count as a number, and leading spaces do count towards the length.
test.each([
  ['abcde1', 'Password should be more than 6 characters.'],
  ['abcdef1', undefined],
  ['abcdefg', 'Password should contain at least 1 number.'],
  ['abcdef٣', 'Password should contain at least 1 number.'],
  ['      1', undefined],
  ['       ', 'Password cannot be blank.'],
])('the new password %j has this problem: %s', (password, problem) => {
  // The password is its own confirmation here, so the mismatch message can't appear.
  expect(newPasswordProblem(password, password)).toBe(problem);
  expect(checkPassword(password)).toBe(problem === undefined);
});

test('the confirmation must match the password exactly, including spaces', () => {
  expect(newPasswordProblem('sunset7', 'sunset7 ')).toBe('Your passwords do not match.');
  expect(checkPasswordConfirm('sunset7', 'sunset7 ')).toBe(false);
  // Two equal confirmations still fail if they are blank.
  expect(checkPasswordConfirm('   ', '   ')).toBe(false);
  expect(checkPasswordConfirm('sunset7', 'sunset7')).toBe(true);
});
