import type { LinkedAccount } from '@/data/records/users';

export type * from '@/data/records/users';

/** The user's rank in the core circuit. */
export interface UserCircuitRank {
  /** A path on the picture host. */
  badge: string;
  /** The rank's name; 'Unranked' for none. */
  stage: string;
}

/** A user as everybody sees them. */
export interface User {
  id: number;
  username: string;
  avatar: string;
  /** 1 staff, 2 professional player, 3 influencer, else an ordinary user. */
  group: number;
  /** Country code. */
  country?: string;
  circuit: UserCircuitRank;
}

/** The signed-in user's own record. */
export interface OwnUser extends User {
  /** Missing on some accounts made through a provider. */
  email?: string;
  verifiedEmail: boolean;
  twoFactorEnabled: boolean;
  /** A key of the settings' `locales`. */
  locale: string;
  twitch?: LinkedAccount;
  zuq?: LinkedAccount;
  chatPushNotification: boolean;
  packPublic: boolean;
}

/** The answer of every sign-in. */
export interface LoginResponse {
  jwt: string;
  refreshToken: string;
  /** When `jwt` ends: seconds since 1970-01-01 UTC, as a number or a text holding one. */
  expires: number | string;
  user: OwnUser;
  /** On provider sign-ins: this sign-in created the account. */
  isNew?: boolean;
}

export interface Transaction {
  id: number;
  created: string;
  description: string;
  details?: { title?: string };
  amount: number;
  costType: string;
}

export interface ReferralsSummary {
  referrals: Pick<User, 'username' | 'avatar' | 'country'>[];
  total: number;
  recruiterCoins: number;
  recruiteeCoins: number;
}
