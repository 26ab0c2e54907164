/*
 * Answers the calls with which signed-in users read and change their own account, and adds two
 * tools at `/dev`. Handlers change the `user` record in place, and those that edit the profile or
 * avatar return it through `users.own`. Coins and dollars are kept apart in `funds`, under the
 * user's id. Refusals are thrown, so the checks have to come before the first change.
 */
import type { ReferralsSummary } from '@service/records';
import { pageOf } from '../core/paging';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { checkPassword, checkUsername } from '../world/users';
import { putFile } from './cdn';
import { LOCALES } from './settings';

/**
 * Goes by the first two bytes, not by the name or type sent with the upload. An empty file has no
 * such bytes and gives undefined.
 */
function imageType(bytes: Uint8Array): { extension: string; type: string } | undefined {
  if (bytes[0] === 0xff && bytes[1] === 0xd8) return { extension: 'jpg', type: 'image/jpeg' };
  if (bytes[0] === 0x89 && bytes[1] === 0x50) return { extension: 'png', type: 'image/png' };
  return undefined;
}

/**
 * A form field can also be text or missing. `in` throws on those and on null, so they are ruled
 * out first.
 */
const isFile = (value: unknown): value is Blob =>
  typeof value === 'object' && value !== null && 'arrayBuffer' in value;

export const account: Domain = ({ api, world, dev }) => {
  const { users, funds, outbox } = world;

  api.get('user/info', ({ user }) => users.own(user));

  api.patch('user/info', ({ user, body }) => {
    const username = body.text('username').trim();
    const referral = body.text('referral').trim();
    const locale = body.text('locale');
    const referrer = users.byUsername(referral);
    // Check everything before the first change, so that a refused request changes nothing.
    if (username !== '' && username !== user.username) checkUsername(users, username, user);
    if (referral !== '' && (!referrer || referrer === user)) refuse('We don’t know this referral name.');
    // `hasOwn` looks only at the table's own keys; with `in`, an inherited name such as 'toString'
    // would pass as a language.
    if (locale !== '' && !Object.hasOwn(LOCALES, locale)) refuse('This language isn’t available.');

    if (username !== '') user.username = username;
    // The first referrer stays. Naming another one later isn't refused, but it changes nothing.
    if (referrer) user.referredBy ??= referrer.id;
    if (locale !== '') user.locale = locale;
    user.chatPushNotification = body.flag('chatPushNotification') ?? user.chatPushNotification;
    // The body may be a bare `true` or `false`, which sets this one field. Otherwise a missing
    // flag keeps the old value, while `false` does replace it.
    user.packPublic =
      typeof body.value === 'boolean' ? body.value : (body.flag('packPublic') ?? user.packPublic);
    return users.own(user);
  });

  api.patch('user/password', ({ user, body }) => {
    const password = body.text('newPassword');
    // An account without a password can set its first one without giving an old one.
    if (user.password && !users.hasPassword(user, body.text('oldPassword')))
      refuse('Your old password isn’t right.');
    checkPassword(password);
    users.setPassword(user, password);
  });

  api.get('user/funds', ({ user }) => funds.of(user.id));

  api.get('user/referrals', ({ user }): ReferralsSummary => {
    // `referredBy` holds the referrer's id, so the list is found by going through all users. With
    // no referrals, both the total and the recruits' sum are 0.
    const referred = users.all().filter(({ referredBy }) => referredBy === user.id);
    return {
      referrals: referred.map(({ username, avatar, country = '' }) => ({ username, avatar, country })),
      total: referred.length,
      recruiterCoins: user.referralEarnings,
      recruiteeCoins: referred.reduce((sum, { referredEarnings }) => sum + referredEarnings, 0),
    };
  });

  api.get('user/transactions', ({ user, query }) => {
    const { entries, ...numbers } = pageOf(funds.transactions(user.id), query);
    return { transactions: entries, ...numbers };
  });

  api.post('user/push-token', ({ user, body }) => {
    const token = body.text('token');
    if (token === '') refuse('The push token is missing.');
    // A phone gets notifications only for the user who signed in on it last.
    for (const other of users.all())
      other.pushTokens = other.pushTokens.filter((known) => known.token !== token);
    // The loop has removed the token from this user as well, so registering it again updates its
    // type and adds no duplicate.
    user.pushTokens.push({ type: body.text('type'), token });
  });

  // Matches by the token alone and only among the user's own; an unknown token changes nothing.
  api.delete('user/push-token/:platform/:token', ({ user, path }) => {
    user.pushTokens = user.pushTokens.filter(({ token }) => token !== path.text('token'));
  });

  api.post('user/avatar', async ({ user, body: form }) => {
    const file = form.raw('avatar');
    if (!isFile(file)) return refuse('Please choose a photo.');
    const body = new Uint8Array(await file.arrayBuffer());
    const image = imageType(body);
    if (!image) return refuse('Please choose a JPEG or PNG image.');
    // The path takes a new number for each upload. The file is stored before the record points to
    // it.
    const path = `/uploads/avatars/${user.id}-${world.nextId('avatar')}.${image.extension}`;
    putFile(world, path, { type: image.type, body });
    user.avatar = path;
    return users.own(user);
  });

  dev.view('pushes', 'Push notifications', () =>
    outbox.pushes.map(({ userId, ...message }) => ({ to: users.byId(userId)?.username, ...message })),
  );
  dev.action(
    'grant-funds',
    'Give coins and dollars',
    { user: 'collector', usd: 0, deruduvi: 0, silvercoins: 0, craftingcoins: 0 },
    (input) => {
      const { id } = users.named(input.text('user'));
      // Amounts left out count as 0: `{ user, deruduvi: 70 }` raises that balance by 70 and adds 0
      // to the other three.
      const amount = (name: string) => input.number(name) ?? 0;
      const amounts = {
        usd: amount('usd'),
        deruduvi: amount('deruduvi'),
        silvercoins: amount('silvercoins'),
        craftingcoins: amount('craftingcoins'),
      };
      funds.change(id, amounts, 'Gift');
      return funds.of(id);
    },
  );
};
