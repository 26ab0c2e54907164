export type * from '@/data/records/settings';

/** One document per category. */
export interface AppSettings {
  /** Newest first. */
  seasons: string[];
  /** By language code; `image` is an address. */
  locales: Record<string, { name: string; image: string }>;
  /** Sign-up first asks for a category. */
  switchStreamerCategory: boolean;
  onboarding?: { switchOnboarding2021: boolean };
  /** Price of a bought spin. */
  spinner: { purchaseSpin: number; interval: number };
  /** Days, per cent, per cent. */
  referral: { bonusDays: number; recruiterBonus: number; recruiteeBonus: number };
  /** Nuvcoins for the token steps. */
  eth: { createCost: number; tradeCost: number };
  version: { min: number; latest: number };
  treatment: { tiers: string[]; tiersExtended: string[]; designations: string[] };
  card: { rarities: string[] };
  trade: { minDeruduvi: number; deruduviCommission: number; showChat: boolean };
  market: { minListPrice: number; maxListPrice: number; commission: number; noCommissionBelow: number };
  crafting: { maxUserSlots: number };
  showcase: { slots: number; purchaseCost: number };
}
