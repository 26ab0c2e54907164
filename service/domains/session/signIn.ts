import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import type { Account, Users } from '../../world/users';
import { loginResponse } from './loginResponse';

/** Refuses without saying whether the email address or the password was wrong. */
export function checkCredentials(users: Users, email: string, password: string): Account {
  const account = users.byEmail(email);
  if (!account || !users.hasPassword(account, password)) return refuse('Wrong email or password.');
  return account;
}

export const addSignIn: Domain = ({ api, world, tokens, dev }) => {
  const { users } = world;

  api.open.post('auth/refresh-jwt', ({ body }) => {
    const { userId, account: uuid } = tokens.readRefresh(body.text('refreshToken'));
    const account = users.byId(userId);
    if (account?.uuid !== uuid) return refuse('Please sign in again.');
    const { jwt, expires } = tokens.session(account);
    return { jwt, expires, tokenExpires: expires };
  });

  api.open.post('auth/login', ({ body }) => {
    const account = checkCredentials(users, body.text('email'), body.text('password'));
    if (account.twoFactorEnabled) refuse('Enter the code from your authenticator app.', '2fa_invalid');
    return loginResponse(world, tokens, account);
  });

  dev.view('users', 'Accounts to sign in with', () =>
    users
      .all()
      .filter(({ password }) => password)
      .map(({ id, username, email, verifiedEmail, twoFactorEnabled }) => ({
        id,
        username,
        email,
        verifiedEmail,
        twoFactorEnabled,
        ...world.funds.of(id),
      })),
  );
  dev.action('expire-sessions', 'Expire a user’s session tokens now', { user: 'collector' }, (input) =>
    tokens.expireSessions(users.named(input.text('user')).id),
  );
};
