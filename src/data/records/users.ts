import type { Amount } from './amount';

/** A user's rank in the season's main circuit. */
export interface UserCircuitRank {
  /** Path on the CDN. */
  badge?: string;
  /** Name of the rank. 'Unranked' if the user has none. */
  stage: string;
}

export interface LinkedAccount {
  username: string;
  avatar?: string;
}

/** A user's public record. */
export interface User {
  id: number;
  username: string;
  /** Path on the CDN. */
  avatar: string;
  /** 1 for staff, 2 for professional players, 3 for influencers. Anything else is an ordinary user. */
  group?: number;
}

export interface RankedUser extends User {
  circuit: UserCircuitRank;
}

export interface ProfileUser extends User {
  /** Two-letter code. May be empty. */
  country: string;
  circuit?: UserCircuitRank;
}

export interface OwnUser extends RankedUser {
  /** Absent on some accounts that were created with Twitch, Zuq or Apple. */
  email?: string;
  /** Two-letter code. Absent if the user hasn't given one. */
  country?: string;
  verifiedEmail: boolean;
  twoFactorEnabled: boolean;
  /** A key of `locales` in `AppSettings`. */
  locale?: string;
  twitch?: LinkedAccount;
  zuq?: LinkedAccount;
  chatPushNotification: boolean;
}

export interface LoginResponse {
  jwt: string;
  refreshToken: string;
  /** When `jwt` expires, in seconds since 1970. */
  expires: Amount;
  user: OwnUser;
  /** Whether this sign-in created the account. Only present for Twitch, Zuq and Apple. */
  isNew?: boolean;
}

export interface TwoFactorSetup {
  /** URL of an image of the QR code. */
  qrCode: string;
  /** Opens the authenticator app. The query parameter `secret` is the code to enter by hand. */
  deeplink: string;
  backupCode: string;
}

export interface Funds {
  usd: number;
  /** Nuvcoins. */
  deruduvi: number;
  silvercoins: number;
  craftingcoins: number;
}

export interface Transaction {
  id: Amount;
  created: string;
  /** The app recognizes purchases by the word "Bought". */
  description?: string;
  details?: { title?: string };
  /** Always positive, in the currency named by `costType`. */
  amount: number;
  costType: string;
}

export interface ReferralsSummary {
  referrals: { username: string; avatar: string; country: string }[];
  total: number;
  /** What this user has earned from purchases by the referred users, in US dollars. */
  recruiterCoins: number;
  /** What the referred users have earned from their own purchases, in US dollars. */
  recruiteeCoins: number;
}
