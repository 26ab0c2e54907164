/*
 * Turns an account into the answer to a sign-in: the session's fields, a refresh token and the
 * user's own record.
 */
import type { LoginResponse } from '@service/records';
import type { Tokens } from '../../core/tokens';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';

export function loginResponse(world: World, tokens: Tokens, account: Account): LoginResponse {
  return {
    ...tokens.session(account),
    refreshToken: tokens.refresh(account),
    user: world.users.own(account),
  };
}
