import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { OwnUser, User } from '@service/records';
import { notFound, refuse } from '../core/Refusal';
import type { Random } from './random';

const DEFAULT_AVATAR = '/assets/images/default.png';

/** A user's own record, plus data that isn't sent with it. */
export interface Account extends OwnUser {
  uuid: string;
  /** Absent until the user has chosen one: accounts made through Twitch, Zuq or Apple start without. */
  password?: ReturnType<typeof hashPassword>;
  twoFactor?: { secret: string; backupCode: string };
  /** Replaces `twoFactor` once the user has entered a valid code. */
  pendingTwoFactor?: { secret: string; backupCode: string };
  /** Linked accounts that sign in as this user: 'twitch:<name>', 'zuq:<name>' or 'apple:<code>'. */
  identities: Set<string>;
  referredBy?: number;
  /** US dollars earned from purchases by the users whom this one referred. */
  referralEarnings: number;
  /** US dollars that this user has earned from their own purchases, because another user referred them. */
  referredEarnings: number;
  created: string;
  pushTokens: { type: string; token: string }[];
}

export type NewAccount = Pick<Account, 'username'> & Partial<Omit<Account, 'id' | 'uuid' | 'password'>>;

export type Users = ReturnType<typeof createUsers>;

const same = (one: string | undefined, other: string) =>
  one !== undefined && one.trim().toLowerCase() === other.trim().toLowerCase();

const hashWithSalt = (password: string, salt: Buffer) => scryptSync(password, salt, 32, { N: 1024 });

export function hashPassword(password: string) {
  const salt = randomBytes(16);
  return { salt, hash: hashWithSalt(password, salt) };
}

export function createUsers(random: Random, date: () => string) {
  const accounts = new Map<number, Account>();

  return {
    all: () => [...accounts.values()],
    byId: (id: number) => accounts.get(id),
    get: (id: number) => accounts.get(id) ?? notFound('This user does not exist.'),
    byEmail: (email: string) => [...accounts.values()].find((account) => same(account.email, email)),
    byUsername: (name: string) => [...accounts.values()].find((account) => same(account.username, name)),
    byIdentity: (identity: string) =>
      [...accounts.values()].find(({ identities }) => identities.has(identity)),
    /** Finds a user by username, email address or id. Refuses the call if there is none. */
    named(text: string): Account {
      return (
        this.byUsername(text) ?? this.byEmail(text) ?? accounts.get(Number(text)) ?? notFound('No such user.')
      );
    },

    add(fields: NewAccount): Account {
      const account: Account = {
        id: 1001 + accounts.size,
        uuid: random.uuid(),
        avatar: DEFAULT_AVATAR,
        group: 0,
        country: 'us',
        circuit: { badge: '/art/rank/0.png', stage: 'Unranked' },
        verifiedEmail: false,
        twoFactorEnabled: false,
        locale: 'en-US',
        chatPushNotification: true,
        packPublic: true,
        identities: new Set(),
        created: date(),
        pushTokens: [],
        referralEarnings: 0,
        referredEarnings: 0,
        ...fields,
      };
      accounts.set(account.id, account);
      return account;
    },

    setPassword(account: Account, password: string) {
      account.password = hashPassword(password);
    },
    hasPassword(account: Account, password: string) {
      const known = account.password;
      return known !== undefined && timingSafeEqual(known.hash, hashWithSalt(password, known.salt));
    },

    /** The user's public record. */
    shown: ({ id, username, avatar, group, country, circuit }: Account): User => ({
      id,
      username,
      avatar,
      group,
      country,
      circuit,
    }),

    /** Returns the account's own record, with private data such as the email address. Send it only to that user. */
    own(account: Account): OwnUser {
      const { email, verifiedEmail, twoFactorEnabled, locale, twitch, zuq } = account;
      const { chatPushNotification, packPublic } = account;
      return {
        ...this.shown(account),
        email,
        verifiedEmail,
        twoFactorEnabled,
        locale,
        twitch,
        zuq,
        chatPushNotification,
        packPublic,
      };
    },
  };
}

/** The user `own` may keep their username. */
export function checkUsername(users: Users, username: string, own?: Account) {
  if (username.length < 5 || username.length > 16) refuse('Use 5 to 16 characters for your username.');
  const holder = users.byUsername(username);
  if (holder && holder !== own) refuse('This username is already taken.');
}

export function checkPassword(password: string) {
  if (password.length < 7 || !/\d/.test(password)) {
    refuse('Use 7 or more characters, including a number.');
  }
}
