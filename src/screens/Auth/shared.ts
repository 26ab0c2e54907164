/** What other sections use of this one: providers' sign-in pages, settings without a session, and the look. */
export { LogoDivider } from './kit/LogoDivider';
export { checkPassword, checkPasswordConfirm, newPasswordProblem, passwordRegex } from './kit/rules';
export { fetchSettings, getOAuthUrl } from './Welcome/slice';
