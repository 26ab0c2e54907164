import type { Amount } from './amount';

/** The user's rank in the core circuit. */
export interface UserCircuitRank {
  /** A path on the picture host. */
  badge?: string;
  /** The rank's name; 'Unranked' for none. */
  stage: string;
}

export interface LinkedAccount {
  username: string;
  avatar?: string;
}

/** A user as everybody sees them. */
export interface User {
  id: number;
  username: string;
  avatar: string;
  /** 1 staff, 2 professional player, 3 influencer, else an ordinary user. */
  group?: number;
}

/** A user on a leaderboard. */
export interface RankedUser extends User {
  circuit: UserCircuitRank;
}

/** A user whose page is open. */
export interface ProfileUser extends User {
  /** Country code. */
  country: string;
  circuit?: UserCircuitRank;
}

/** The signed-in user's own record. */
export interface OwnUser extends RankedUser {
  /** Missing on some accounts made through a provider. */
  email?: string;
  country?: string;
  verifiedEmail: boolean;
  twoFactorEnabled: boolean;
  /** A key of the settings' `locales`. */
  locale?: string;
  twitch?: LinkedAccount;
  zuq?: LinkedAccount;
  chatPushNotification: boolean;
}

/** The answer of every sign-in. */
export interface LoginResponse {
  jwt: string;
  refreshToken: string;
  /** When `jwt` ends: seconds since 1970-01-01 UTC, as a number or a text holding one. */
  expires: Amount;
  user: OwnUser;
  /** On provider sign-ins: this sign-in created the account. */
  isNew?: boolean;
}

export interface TwoFactorSetup {
  /** Address of the QR picture. */
  qrCode: string;
  /** Authenticator link; its query holds `secret`. */
  deeplink: string;
  backupCode: string;
}

/** `deruduvi` are the nuvcoins. */
export interface Funds {
  usd: number;
  deruduvi: number;
  silvercoins: number;
  craftingcoins: number;
}

export interface Transaction {
  id: Amount;
  created: string;
  description?: string;
  details?: { title?: string };
  amount: number;
  costType: string;
}

export interface ReferralsSummary {
  referrals: { username: string; avatar: string; country: string }[];
  total: number;
  recruiterCoins: number;
  recruiteeCoins: number;
}
