/*
 * Tests registration, confirming an address, resetting a password, two-factor sign-in and sign-in
 * through providers, by calling the service as the app would. Tests that need a service create
 * their own, so accounts, mails and codes don't carry over to the next test. Where a user would
 * read something elsewhere, such as a mailed code, the test looks into the service's world.
 * Refused requests come back as answers with success set to false, while the signIn helper throws.
 */
import type { LoginResponse, OwnUser, Pack, TwoFactorSetup } from '@service/records';
import { createService, type Service } from '../../createService';
import { createClient, signIn } from '../../testClient';
import { DEMO, TWO_FACTOR } from '../../world/seedUsers';
import { authenticatorCode } from './authenticator';

const NEWCOMER = { email: 'mina@home.test', username: 'minamoon', password: 'sunset7' };

/**
 * Sends a valid registration. The changes come last, so a test can override one field and leave
 * the rest valid.
 */
const register = (service: Service, changes: object = {}) =>
  createClient(service).post<{ user: { id: number } }>('auth/register?categoryId=1', {
    ...NEWCOMER,
    referral: '',
    subscribeNewsletter: false,
    hcaptchaResponse: 'solved',
    ...changes,
  });

/**
 * New mails are put at the front of the outbox, so index 0 is the latest.
 */
const lastCode = ({ world }: Service) => world.outbox.mails[0]?.code ?? '';

// At 59 seconds, 59 / 30 rounded down gives time step 1, and that number is what the code is made
// from.
test('authenticator codes follow the standard', () => {
  // The example from RFC 6238: the code for the secret "12345678901234567890" after 59 seconds.
  expect(authenticatorCode('GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ', 59_000)).toBe('287082');
});

test('a new user can register, sign in and confirm the email address with the emailed code', async () => {
  const service = createService();
  expect((await register(service)).success).toBe(true);
  const client = await signIn(service, NEWCOMER);
  // Registering has already mailed a code, and it works for ten minutes, so a second one is
  // refused.
  const again = await client.post('auth/send-verify-email');
  expect(again.error).toContain('not expired');
  // Mailed codes never contain the digit 1, so this can't be right by chance. One wrong try leaves
  // the real code working.
  expect(await client.post('auth/verify-email', { code: 'WRONG1' })).toMatchObject({ success: false });
  const response = await client.post<LoginResponse>('auth/verify-email', { code: lastCode(service) });
  expect(response.data.user.verifiedEmail).toBe(true);
  const info = await createClient(service, response.data.jwt).get<OwnUser>('user/info');
  expect(info.data).toMatchObject({ email: NEWCOMER.email, verifiedEmail: true });
  // Searching the whole answer as text also finds a secret in a nested field or in a field's name.
  expect(JSON.stringify(info.data)).not.toMatch(/password|secret|hash/);
});

test('after a restart, the token of a lost account doesn’t sign in as the next new user', async () => {
  // Both services use the same secret, so the second one can't refuse the token just for its
  // signature.
  const [service, restarted] = [createService({ secret: 'kept' }), createService({ secret: 'kept' })];
  await register(service);
  // Takes the place that the lost account had, so a uuid given out again would be noticed here.
  await register(restarted, { username: 'another', email: 'another@nuvra.test' });
  const { data } = await createClient(service).post<LoginResponse>('auth/login', NEWCOMER);
  expect(await createClient(restarted, data.jwt).get('user/info')).toMatchObject({
    errorCode: 'jwt_invalid',
  });
});

test('new users get a free pack in each category, even if they sign up through a provider', async () => {
  const service = createService();
  await register(service);
  const apple = { authCode: 'moon', givenName: 'Mina', familyName: 'Moon', realUserStatus: 1 };
  const { data } = await createClient(service).post<LoginResponse>('oauth/apple/native', apple);
  for (const client of [await signIn(service, NEWCOMER), createClient(service, data.jwt)]) {
    // addAccount gives four packs by name, and one must turn up in each of these four categories.
    for (const categoryId of [1, 2, 4, 5]) {
      const { packs } = (await client.get<{ packs: Pack[] }>(`packs/user?categoryId=${categoryId}`)).data;
      expect(packs).toHaveLength(1);
      expect(await client.post('packs/open2', { packId: packs[0]?.id })).toMatchObject({ success: true });
    }
  }
});

test.each(['nuvra', 'journey'])(
  'new users own the cards from the tutorial’s pack (seed %s)',
  async (seed) => {
    // Runs with two seeds, because addAccount searches the catalogue for the cards and skips one
    // that it can't find.
    const service = createService({ seed });
    const { user } = (await register(service)).data;
    const { catalogue, items } = service.world;
    const owned = items.cards.of(user.id).map(({ cardTemplateId }) => {
      const { title, season, rarity } = catalogue.cardTemplate(cardTemplateId);
      // Keeps the part of the title before " | ", so a card reads as "glen, 2022: Uncommon".
      return `${title.toLowerCase().split(' | ')[0]}, ${season.id}: ${rarity}`;
    });
    // The cards that the tutorial shows.
    expect(owned).toEqual([
      'glen, 2022: Uncommon',
      'ivko, 2022: Common',
      'wrenn, 2022: Epic',
      'lyng, 2022: Uncommon',
      'mirou, 2022: Common',
      'brixx, 2022: Rare',
    ]);
  },
);

// Each row spoils one field of an otherwise valid registration, so the refusal comes from that
// field. The capitals in the taken address and the taken name show that case makes no difference.
test.each([
  ['a taken address', { email: 'DEMO@nuvra.test' }],
  ['an invalid address', { email: 'mina@home' }],
  ['a taken name', { username: 'Rival' }],
  ['a short name', { username: 'mina' }],
  ['a long name', { username: 'minaminaminaminam' }],
  ['a short password', { password: 'abcde1' }],
  ['a password without a digit', { password: 'abcdefgh' }],
  ['no captcha', { hcaptchaResponse: '' }],
  ['an unknown referrer', { referral: 'nobodyhere' }],
])('registration with %s is refused and creates no account', async (_, changes) => {
  const service = createService();
  const before = service.world.users.all().length;
  expect(await register(service, changes)).toMatchObject({
    success: false,
    error: expect.stringMatching(/\w/),
  });
  expect(service.world.users.all()).toHaveLength(before);
});

test('users can check whether an email address or username is available', async () => {
  const client = createClient(createService());
  // Encoded because the address is part of the path. If the service didn't decode it, there would
  // be no @ left and the check would fail.
  expect(await client.get(`auth/check-email/${encodeURIComponent('free+1@home.test')}`)).toMatchObject({
    success: true,
  });
  expect(await client.get(`auth/check-email/${DEMO.email}`)).toMatchObject({ success: false });
  expect(await client.get('auth/check-username/freename')).toMatchObject({ success: true });
  expect(await client.get(`auth/check-username/${DEMO.username}`)).toMatchObject({ success: false });
});

test('an emailed code resets a forgotten password once', async () => {
  const service = createService();
  const client = createClient(service);
  await client.post('auth/send-reset-password', { email: DEMO.email });
  const [password, code] = ['another1', lastCode(service)];
  // Sends the same code each time: the first reset removes it, so the second one finds none.
  const reset = () =>
    client.post('auth/reset-password', { email: DEMO.email, code, password, password2: password });
  expect(await reset()).toMatchObject({ success: true });
  expect(await reset()).toMatchObject({ success: false });
  await expect(signIn(service)).rejects.toThrow('Wrong');
  expect(await signIn(service, { ...DEMO, password })).toBeTruthy();
});

test('a reset code becomes invalid after ten wrong tries', async () => {
  const service = createService();
  const client = createClient(service);
  await client.post('auth/send-reset-password', { email: DEMO.email });
  const reset = (code: string) =>
    client.post('auth/reset-password', {
      email: DEMO.email,
      code,
      password: 'another1',
      password2: 'another1',
    });
  // The digit 1 can't occur in a mailed code, so all ten tries are wrong. The password has to be
  // valid, because a bad one would be refused before the try is counted.
  for (let count = 0; count < 10; count++) await reset('AAAAA1');
  // This is the right code, but with 10 tries counted it is no longer below the limit.
  expect(await reset(lastCode(service))).toMatchObject({ success: false });
});

describe('two-factor sign-in', () => {
  test('asks for a code only after the right password', async () => {
    const service = createService();
    const client = createClient(service);
    const { email, password } = TWO_FACTOR;
    expect(await client.post('auth/login', { email, password })).toMatchObject({ errorCode: '2fa_invalid' });
    // A wrong password gets no error code, so the error code doesn't give away that the account
    // uses two-factor sign-in.
    expect((await client.post('auth/login', { email, password: 'x' })).errorCode).toBeUndefined();
    const secret = service.world.users.named(email).twoFactor?.secret ?? '';
    // Made from the real time. If the 30 seconds end before the service checks it, it counts as
    // the previous code and still works.
    const code = authenticatorCode(secret, Date.now());
    expect(await client.post('auth/2fa/login', { code, email, password })).toMatchObject({ success: true });
    // Switches to other digits in case the right code happens to be 000000.
    const wrong = code === '000000' ? '111111' : '000000';
    expect(await client.post('auth/2fa/login', { code: wrong, email, password })).toMatchObject({
      success: false,
    });
    const backupCode = service.world.users.named(email).twoFactor?.backupCode;
    const reset = await client.post<LoginResponse>('auth/2fa/reset', { email, password, backupCode });
    expect(reset.data.user.twoFactorEnabled).toBe(false);
  });

  test('is turned on and off with a code', async () => {
    const service = createService();
    const client = await signIn(service);
    const setup = await client.post<TwoFactorSetup>('auth/2fa/enable');
    // The secret reaches the authenticator app in the link's query, so the test reads it there.
    const secret = new URL(setup.data.deeplink).searchParams.get('secret') ?? '';
    const code = authenticatorCode(secret, Date.now());
    const isOn = async () => (await client.get<OwnUser>('user/info')).data.twoFactorEnabled;

    // Nothing changes until the setup is confirmed, which only works while signed in.
    expect(await createClient(service).post('auth/2fa/login', { ...DEMO, code })).toMatchObject({
      success: false,
    });
    expect(await isOn()).toBe(false);
    expect(await client.post('auth/2fa/login', { ...DEMO, code })).toMatchObject({ success: true });
    expect(await isOn()).toBe(true);
    expect(await client.post('auth/2fa/disable')).toMatchObject({ success: false });
    // Uses call because the code goes in a header here, not in the body.
    await client.call('POST', 'auth/2fa/disable', undefined, { 'x-user-2fa-code': code });
    expect(await isOn()).toBe(false);
  });
});

describe('sign-in through a provider', () => {
  /** Signs in on the provider's page. Returns the parameters that it redirects with. */
  async function visit(service: Service, provider: string, name: string, verified = 'on') {
    const { data } = await createClient(service).get<{ url: string; state: string }>(
      `oauth/url?provider=${provider}&isMobile=true`,
    );
    // Posts the form's fields directly, as a browser would after the page is filled in.
    const response = await service.fetch(
      new Request(data.url, {
        method: 'POST',
        body: new URLSearchParams({ state: data.state, name, verified }),
      }),
    );
    // The redirect may be relative, so it is resolved against the page's address.
    const address = new URL(response.headers.get('location') ?? '', data.url);
    expect(address.origin + address.pathname).toBe(`http://localhost:4000/auth/${provider}`);
    expect([...address.searchParams.keys()]).toEqual(['code', 'state']);
    return Object.fromEntries(address.searchParams);
  }

  test.each(['twitch', 'zuq'])(
    'the first sign-in with %s creates an account, and a code works only once',
    async (provider) => {
      const service = createService();
      const client = createClient(service);
      const body = await visit(service, provider, 'Robin!');
      const first = await client.post<LoginResponse>(`oauth/${provider}`, body);
      expect(first.data).toMatchObject({ isNew: true, user: { [provider]: { username: 'Robin!' } } });
      expect(await client.post(`oauth/${provider}`, body)).toMatchObject({ success: false });
      // A new visit with a small r: identities are lower-cased, so it is the same account.
      const second = await client.post<LoginResponse>(
        `oauth/${provider}`,
        await visit(service, provider, 'robin!'),
      );
      expect(second.data).toMatchObject({ isNew: false, user: { id: first.data.user.id } });

      // The new user chooses a password without an old one.
      const own = createClient(service, first.data.jwt);
      expect(await own.patch('user/password', { newPassword: 'choose1t' })).toMatchObject({ success: true });
    },
  );

  test('a code is refused with the wrong state', async () => {
    const service = createService();
    // Leaves out the state, so that the request below has a valid code and a wrong state.
    const { code } = await visit(service, 'zuq', 'robin');
    expect(await createClient(service).post('oauth/zuq', { code, state: 'other' })).toMatchObject({
      success: false,
    });
  });

  test('a linked account shows immediately, and no other user can link it', async () => {
    const service = createService();
    const client = await signIn(service);
    expect(await client.post('user/zuq', await visit(service, 'zuq', 'robin'))).toMatchObject({
      success: true,
    });
    expect((await client.get<OwnUser>('user/info')).data.zuq).toEqual({ username: 'robin' });
    const rival = await signIn(service, { ...DEMO, email: 'rival@nuvra.test' });
    // A new visit, since the first code is used up: the refusal must come from the existing link.
    expect(await rival.post('user/zuq', await visit(service, 'zuq', 'robin'))).toMatchObject({
      success: false,
    });
  });

  test('the same Apple code signs in to the same account', async () => {
    const client = createClient(createService());
    const sign = (authCode: string) =>
      client.post<LoginResponse>('oauth/apple/native', { authCode, givenName: null, familyName: null });
    const first = await sign('one');
    expect(first.data.isNew).toBe(true);
    expect((await sign('one')).data).toMatchObject({ isNew: false, user: { id: first.data.user.id } });
    expect((await sign('two')).data.user.id).not.toBe(first.data.user.id);
    expect(await sign('')).toMatchObject({ success: false });
  });
});
