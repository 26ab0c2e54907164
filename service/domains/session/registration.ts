/*
 * Registers users with an email address and a password, and lets them confirm the address or
 * replace a forgotten password with an emailed code. The two availability checks share their rules
 * with registration itself. Confirming needs a signed-in user, while registering and resetting are
 * open, and a reset finds the account by the email address. A code is mailed first and consumed
 * later, and the account changes after that succeeds.
 */
import { notFound, refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { checkPassword, checkUsername } from '../../world/users';
import { addAccount } from './addAccount';
import { loginResponse } from './loginResponse';
import { consumeCode, hasValidCode, mailCode } from './mailedCodes';

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/;

export const addRegistration: Domain = ({ api, world, tokens, dev }) => {
  const { users, outbox } = world;

  function checkEmail(email: string) {
    if (!EMAIL.test(email)) refuse('This email address isn’t valid.');
    if (users.byEmail(email)) refuse('This email address is already taken.');
  }

  api.open.get('auth/check-email/:email', ({ path }) => checkEmail(path.text('email').trim()));
  // Users who signed up through a provider already have a username, and may keep it.
  api.open.get('auth/check-username/:username', ({ path, user }) =>
    checkUsername(users, path.text('username').trim(), user),
  );

  api.open.post('auth/register', ({ body }) => {
    const email = body.text('email').trim();
    const username = body.text('username').trim();
    const password = body.text('password');
    const referral = body.text('referral').trim();
    // A refusal ends the handler, so all checks come before addAccount, and a refused registration
    // leaves no account behind.
    if (body.text('hcaptchaResponse') === '') refuse('Please show us you’re human first.');
    checkEmail(email);
    checkUsername(users, username);
    checkPassword(password);
    const referredBy = referral === '' ? undefined : users.byUsername(referral);
    if (referral !== '' && !referredBy) refuse('We don’t know this referral name.');

    const account = addAccount(world, { email, username, referredBy: referredBy?.id });
    users.setPassword(account, password);
    mailCode(world, 'verify', email);
    return { user: { id: account.id } };
  });

  // While the last code still works, no new one is sent. The app recognizes this refusal by the words "not expired".
  api.post('auth/send-verify-email', ({ user }) => {
    const { email, verifiedEmail } = user;
    if (!email) return refuse('Your account has no email address.');
    if (verifiedEmail) refuse('Your email address is already confirmed.');
    if (hasValidCode(world, 'verify', email)) refuse('Your last code has not expired yet. Check your inbox.');
    mailCode(world, 'verify', email);
  });

  api.post('auth/verify-email', ({ user, body }) => {
    // Refuses a wrong or expired code, so the flag below is set after a match.
    consumeCode(world, 'verify', user.email ?? '', body.text('code'));
    user.verifiedEmail = true;
    return loginResponse(world, tokens, user);
  });

  api.open.post('auth/send-reset-password', ({ body }) => {
    const account = users.byEmail(body.text('email'));
    if (!account?.email) return notFound('There’s no account with this email address.');
    // Unlike send-verify-email, this doesn't wait until the last code has expired: the new one
    // replaces it.
    mailCode(world, 'reset', account.email);
  });

  api.open.post('auth/reset-password', ({ body }) => {
    const account = users.byEmail(body.text('email'));
    if (!account?.email) return notFound('There’s no account with this email address.');
    const password = body.text('password');
    if (password !== body.text('password2')) refuse('The passwords don’t match.');
    checkPassword(password);
    // Comes after the password checks, so a mistyped password neither uses up the code nor counts
    // as a try.
    consumeCode(world, 'reset', account.email, body.text('code'));
    users.setPassword(account, password);
  });

  dev.view('mails', 'Emailed codes', () => outbox.mails);
};
