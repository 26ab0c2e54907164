import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { OwnUser, User } from '@service/records';
import { notFound, refuse } from '../core/Refusal';
import type { Random } from './random';

const DEFAULT_AVATAR = '/assets/images/default.png';

/** A user with what only the service knows. */
export interface Account extends OwnUser {
  uuid: string;
  /** Absent: none chosen yet. */
  password?: ReturnType<typeof hashed>;
  twoFactor?: { secret: string; backupCode: string };
  /** A two-factor setup that no code has confirmed yet. */
  pendingTwoFactor?: { secret: string; backupCode: string };
  /** 'twitch:<name>', 'zuq:<name>', 'apple:<code>': who signs in as this user. */
  identities: Set<string>;
  referredBy?: number;
  /** Dollars earned by the purchases of the users whom this one brought, and by this one's own. */
  referralEarnings: number;
  referredEarnings: number;
  created: string;
  pushTokens: { type: string; token: string }[];
}

export type NewAccount = Pick<Account, 'username'> & Partial<Omit<Account, 'id' | 'uuid' | 'password'>>;

export type Users = ReturnType<typeof createUsers>;

const same = (one: string | undefined, other: string) =>
  one !== undefined && one.trim().toLowerCase() === other.trim().toLowerCase();

const hashOf = (password: string, salt: Buffer) => scryptSync(password, salt, 32, { N: 1024 });

/** A password as it is kept. */
export function hashed(password: string) {
  const salt = randomBytes(16);
  return { salt, hash: hashOf(password, salt) };
}

export function createUsers(random: Random, date: () => string) {
  const accounts = new Map<number, Account>();

  return {
    all: () => [...accounts.values()],
    byId: (id: number) => accounts.get(id),
    /** Refuses when there is none. */
    get: (id: number) => accounts.get(id) ?? notFound('This user does not exist.'),
    byEmail: (email: string) => [...accounts.values()].find((account) => same(account.email, email)),
    byUsername: (name: string) => [...accounts.values()].find((account) => same(account.username, name)),
    byIdentity: (identity: string) =>
      [...accounts.values()].find(({ identities }) => identities.has(identity)),
    /** By username, email address or id, for the development page. Refuses when there is none. */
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
      account.password = hashed(password);
    },
    hasPassword(account: Account, password: string) {
      const known = account.password;
      return known !== undefined && timingSafeEqual(known.hash, hashOf(password, known.salt));
    },

    /** The user as everybody sees them. */
    shown: ({ id, username, avatar, group, country, circuit }: Account): User => ({
      id,
      username,
      avatar,
      group,
      country,
      circuit,
    }),

    /** The user's own record. */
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

/** The rules for a user's name. */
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
