export { LogoDivider } from './kit/LogoDivider';
export { checkPassword, checkPasswordConfirm, newPasswordProblem, passwordRegex } from './kit/validation';
export { zuqLinkFailed } from './OAuthWebView/providers';
export { fetchSettings, getOAuthUrl } from './Welcome/slice';
