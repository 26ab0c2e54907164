import type { Amount } from './amount';

export interface Category {
  id: number;
  name: string;
  iconUrl?: string;
  backgroundUrl: string;
  color: string;
}

/** Each category, such as streamers, has its own settings. */
export interface AppSettings {
  /** Newest first. */
  seasons?: Amount[];
  /** The app's languages by code. `image` is the URL of a flag. */
  locales?: Record<string, { name: string; image: string }>;
  /** Whether new users first choose a category. */
  switchStreamerCategory?: boolean;
  /** Whether the game tutorial uses the images from 2021 instead of 2020. */
  onboarding?: { switchOnboarding2021?: boolean };
  /** `purchaseSpin` is the price of an extra spin. */
  spinner?: { purchaseSpin?: number; interval?: unknown };
  /** `bonusDays` is how long the bonuses last. Both bonuses are in percent. */
  referral?: { bonusDays: number; recruiterBonus: number; recruiteeBonus: number };
  /** Prices in nuvcoins: for turning a card into an Ethereum token, and for enabling or disabling its trading. */
  eth?: { createCost: number; tradeCost: number };
  version?: { min: number; latest: number };
  treatment?: { tiers: string[]; tiersExtended: string[]; designations: string[] };
  card?: { rarities: string[] };
  trade?: { minDeruduvi: number; deruduviCommission: number; showChat: boolean };
  market?: { minListPrice: number; maxListPrice: number; commission: number; noCommissionBelow: number };
  crafting?: { maxUserSlots: number };
  showcase?: { slots: number; purchaseCost: number };
}
