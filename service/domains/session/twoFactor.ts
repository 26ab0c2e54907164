import type { TwoFactorSetup } from '@service/records';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { cdnAddress } from '../../world/addresses';
import { authenticatorCode, isAuthenticatorCode, newBackupCode, newSecret } from './authenticator';
import { loginResponse } from './loginResponse';
import { checkCredentials } from './signIn';

const WRONG_CODE = 'This code is not valid.';

export const addTwoFactor: Domain = ({ api, world, tokens, dev }) => {
  const { users, clock } = world;
  const isCode = (secret: string | undefined, code: string) =>
    secret !== undefined && isAuthenticatorCode(secret, code, clock.now());

  api.open.post('auth/2fa/login', ({ body, user }) => {
    const account = checkCredentials(users, body.text('email'), body.text('password'));
    const code = body.text('code');
    // If the user is signed in, this request may confirm a new two-factor setup.
    if (user === account && isCode(account.pendingTwoFactor?.secret, code)) {
      account.twoFactor = account.pendingTwoFactor;
      account.pendingTwoFactor = undefined;
      account.twoFactorEnabled = true;
    } else if (!isCode(account.twoFactor?.secret, code)) {
      refuse(WRONG_CODE);
    }
    return loginResponse(world, tokens, account);
  });

  api.open.post('auth/2fa/reset', ({ body }) => {
    const account = checkCredentials(users, body.text('email'), body.text('password'));
    const code = body.text('backupCode').trim();
    if (!account.twoFactor || account.twoFactor.backupCode !== code) refuse('This backup code is not valid.');
    account.twoFactor = undefined;
    account.twoFactorEnabled = false;
    return loginResponse(world, tokens, account);
  });

  api.post('auth/2fa/enable', ({ user }): TwoFactorSetup => {
    const setup = { secret: newSecret(), backupCode: newBackupCode() };
    user.pendingTwoFactor = setup;
    const name = encodeURIComponent(`Nuvra:${user.email ?? user.username}`);
    const deeplink = `otpauth://totp/${name}?secret=${setup.secret}&issuer=Nuvra`;
    const qrCode = cdnAddress(`/qr?text=${encodeURIComponent(deeplink)}`);
    return { qrCode, deeplink, backupCode: setup.backupCode };
  });

  api.post('auth/2fa/disable', ({ user, request }) => {
    const code = request.headers.get('x-user-2fa-code') ?? '';
    if (!isCode(user.twoFactor?.secret, code)) refuse(WRONG_CODE);
    user.twoFactor = undefined;
    user.twoFactorEnabled = false;
  });

  dev.view('authenticator', 'Current authenticator codes', () =>
    users.all().flatMap(({ username, twoFactor, pendingTwoFactor }) =>
      [twoFactor, pendingTwoFactor].flatMap((factor) => {
        if (!factor) return [];
        const { secret, backupCode } = factor;
        const state = factor === twoFactor ? 'in use' : 'not confirmed yet';
        return { username, state, code: authenticatorCode(secret, clock.now()), backupCode };
      }),
    ),
  );
};
