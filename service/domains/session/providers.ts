/*
 * Signs users in through Twitch, Zuq or Apple, and links Twitch or Zuq to an account that is
 * already signed in. For these two, the app asks for an address with a fresh state, the page there
 * is posted with a name, and the redirect carries a one-time code, which takeGrant exchanges for
 * that name. Apple has no page here: the app sends its code directly. All three end in signIn,
 * which finds an account by its identity, such as "zuq:robin", or creates one.
 */
import { createHash } from 'node:crypto';
import type { LoginResponse } from '@service/records';
import type { Input } from '../../core/Input';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { webAddress } from '../../world/addresses';
import { domainState } from '../../world/parts';
import type { Account } from '../../world/users';
import { addAccount } from './addAccount';
import { newCode } from './authenticator';
import { loginResponse } from './loginResponse';
import { mailCode } from './mailedCodes';
import { providerPage } from './providerPage';

const PROVIDERS = ['twitch', 'zuq'] as const;
type Provider = (typeof PROVIDERS)[number];

const CODE_MILLISECONDS = 10 * 60 * 1000;

/** A sign-in on the provider's page. The app uses its one-time code to sign in, or to link the account. */
interface Grant {
  provider: Provider;
  state: string;
  name: string;
  hasVerifiedEmail: boolean;
  ends: number;
}

const grants = domainState(() => new Map<string, Grant>());
/**
 * The states that oauth/url has handed out. The provider's form is refused without one of them.
 */
const states = domainState(() => new Set<string>());
const newAppleUsers = domainState(() => ({ verifiedEmail: true }));

const providerNamed = (name: string): Provider =>
  PROVIDERS.find((provider) => provider === name) ?? refuse('This way to sign in isn’t available.');

export const addProviders: Domain = ({ api, web, world, tokens, dev }) => {
  const { users, clock } = world;

  api.open.get('oauth/url', ({ query }) => {
    const provider = providerNamed(query.text('provider'));
    const state = newCode(24);
    states(world).add(state);
    return { url: webAddress(`/sign-in/${provider}?state=${state}`), state };
  });

  web.get('/sign-in/:provider', (context) =>
    context.html(
      providerPage(providerNamed(context.req.param('provider')), context.req.query('state') ?? ''),
    ),
  );

  // After the sign-in, the provider redirects to an address that the app intercepts.
  web.post('/sign-in/:provider', async (context) => {
    const provider = providerNamed(context.req.param('provider'));
    const form = await context.req.parseBody();
    // A form field can also be a file or be missing, and both count as empty text.
    const text = (name: string) => (typeof form[name] === 'string' ? form[name].trim() : '');
    const [state, name] = [text('state'), text('name')];
    if (!states(world).has(state)) refuse('This sign-in has expired. Please start again.');
    if (name === '') refuse('Please enter a name.');
    const code = newCode(24);
    const ends = clock.now() + CODE_MILLISECONDS;
    grants(world).set(code, { provider, state, name, hasVerifiedEmail: text('verified') === 'on', ends });
    return context.redirect(`/auth/${provider}?code=${code}&state=${state}`);
  });

  function takeGrant(provider: Provider, body: Input): Grant {
    const code = body.text('code');
    const grant = grants(world).get(code);
    // Removed before the checks, so a code is used up even if it is refused.
    grants(world).delete(code);
    // Zuq's state is compared in each case, Twitch's if the body has one.
    const hasState = provider === 'zuq' || body.has('state');
    const isValid =
      grant?.provider === provider &&
      grant.ends > clock.now() &&
      (!hasState || grant.state === body.text('state'));
    return isValid ? grant : refuse('This sign-in has expired. Please start again.');
  }

  // Turns a provider's name into a username that is still free: "Al!" loses its sign, is padded to
  // "Al000", and becomes "Al0002" if that is taken. The cut at 12 comes before the number, so the
  // result can be longer.
  function freeUsername(preferred: string) {
    const base = preferred
      .replace(/[^\p{L}\p{N}_-]/gu, '')
      .slice(0, 12)
      .padEnd(5, '0');
    let name = base;
    for (let number = 2; users.byUsername(name); number++) name = `${base}${number}`;
    return name;
  }

  function signIn(
    identity: string,
    preferredName: string,
    more: { email: string; verifiedEmail: boolean; referral?: string } & Pick<Account, 'twitch' | 'zuq'>,
  ): LoginResponse {
    const known = users.byIdentity(identity);
    if (known) return { ...loginResponse(world, tokens, known), isNew: false };
    const { referral = '', email, ...fields } = more;
    // The identity is unknown at this point, so an account with this address was made in another
    // way, and the two aren't merged.
    if (users.byEmail(email)) refuse('This email already has an account. Sign in with it instead.');
    // A referral name that matches nobody is ignored here, while registration refuses it.
    const account = addAccount(world, {
      ...fields,
      email,
      username: freeUsername(preferredName),
      identities: new Set([identity]),
      referredBy: users.byUsername(referral)?.id,
    });
    if (!account.verifiedEmail) mailCode(world, 'verify', email);
    return { ...loginResponse(world, tokens, account), isNew: true };
  }

  for (const provider of PROVIDERS) {
    api.open.post(`oauth/${provider}`, ({ body }) => {
      const { name, hasVerifiedEmail } = takeGrant(provider, body);
      const email = `${name.toLowerCase().replace(/[^a-z0-9]/g, '-')}@${provider}.test`;
      // The identity is lower-cased, so "Robin!" and "robin!" are the same account, while the
      // shown name keeps its capitals.
      return signIn(`${provider}:${name.toLowerCase()}`, name, {
        email,
        verifiedEmail: hasVerifiedEmail,
        referral: body.text('referral'),
        [provider]: { username: name },
      });
    });

    api.post(`user/${provider}`, ({ user, body }) => {
      const { name } = takeGrant(provider, body);
      const identity = `${provider}:${name.toLowerCase()}`;
      const holder = users.byIdentity(identity);
      // The same user may link the same account again.
      if (holder && holder !== user) refuse('This account is already linked to another user.');
      // Linking replaces an earlier link with this provider, so the old identity goes before the
      // new one is added and no longer signs in.
      for (const own of user.identities) if (own.startsWith(`${provider}:`)) user.identities.delete(own);
      user.identities.add(identity);
      user[provider] = { username: name };
    });
  }

  api.open.post('oauth/apple/native', ({ body }) => {
    const authCode = body.text('authCode');
    if (authCode === '') refuse('Apple didn’t confirm this sign-in.');
    const name = `${body.text('givenName')}${body.text('familyName')}` || 'collector';
    // Derived from the code, so the same code gives the same address again.
    const relayName = createHash('sha256').update(authCode).digest('hex').slice(0, 16);
    return signIn(`apple:${authCode}`, name, { email: `${relayName}@apple.test`, ...newAppleUsers(world) });
  });
  dev.action(
    'apple-address',
    'Choose whether new Apple users have a confirmed email address',
    { confirmed: true },
    (input) => {
      newAppleUsers(world).verifiedEmail = input.flag('confirmed') ?? false;
    },
  );
};
