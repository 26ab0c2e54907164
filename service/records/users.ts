import type { LinkedAccount } from '@/data/records/users';

export type * from '@/data/records/users';

/** A user's rank in the season's main circuit. */
export interface UserCircuitRank {
  /** Path on the CDN. */
  badge: string;
  /** Name of the rank. 'Unranked' if the user has none. */
  stage: string;
}

/** A user's public record. */
export interface User {
  id: number;
  username: string;
  /** Path on the CDN. */
  avatar: string;
  /** 1 for staff, 2 for professional players, 3 for influencers. Anything else is an ordinary user. */
  group: number;
  /** Two-letter code. Absent if the user hasn't given one. */
  country?: string;
  circuit: UserCircuitRank;
}

/** A user's own record, with private data such as the email address. Only that user gets it. */
export interface OwnUser extends User {
  /** Absent on some accounts that were created with Twitch, Zuq or Apple. */
  email?: string;
  verifiedEmail: boolean;
  twoFactorEnabled: boolean;
  /** A key of `locales` in `AppSettings`. */
  locale: string;
  twitch?: LinkedAccount;
  zuq?: LinkedAccount;
  /** Whether the user gets push notifications about chat messages. */
  chatPushNotification: boolean;
  packPublic: boolean;
}

/** The response to every sign-in. */
export interface LoginResponse {
  /** The session token. */
  jwt: string;
  /** Renews the session token. */
  refreshToken: string;
  /** When `jwt` expires: seconds since 1970, as a number or as text. */
  expires: number | string;
  user: OwnUser;
  /** Whether this sign-in created the account. Only present for Twitch, Zuq and Apple. */
  isNew?: boolean;
}

export interface Transaction {
  id: number;
  created: string;
  /** The app recognizes purchases by the word "Bought". */
  description: string;
  details?: { title?: string };
  /** Always positive, in the coin named by `costType`. */
  amount: number;
  costType: string;
}

/** Users who signed up with this user's referral code. */
export interface ReferralsSummary {
  referrals: Pick<User, 'username' | 'avatar' | 'country'>[];
  total: number;
  /** What this user has earned from purchases by the referred users, in US dollars. */
  recruiterCoins: number;
  /** What the referred users have earned from their own purchases, in US dollars. */
  recruiteeCoins: number;
}
