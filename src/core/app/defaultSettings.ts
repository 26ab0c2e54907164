/*
 * Provides the settings with which the app's state starts, so that screens can read them before
 * the service has answered. They also stay if the service answers with nothing. `satisfies` checks
 * them against `AppSettings` but keeps their own, more exact type.
 */
import type { AppSettings } from '@/data/records';
import { CDN_URL } from '@/platform/config';

/**
 * Builds the entry for one language: 'de' gives the image `/assets/flags/de.png` on the CDN. The
 * second argument is the image's file name, so it may also be 'us-uk'.
 */
const flag = (name: string, country: string) => ({ name, image: `${CDN_URL}/assets/flags/${country}.png` });

/** Used until the first settings have loaded, which replace all of these. */
export const DEFAULT_SETTINGS = {
  version: { min: 0, latest: 0 },
  seasons: ['2022', '2021', '2020', '2019', '2018', 'Zaruvavi Vaveziv'],
  treatment: { tiers: [], tiersExtended: [], designations: [] },
  card: { rarities: [] },
  spinner: { purchaseSpin: 10, interval: 0.5 },
  referral: { bonusDays: 30, recruiterBonus: 15, recruiteeBonus: 15 },
  trade: { minDeruduvi: 10, deruduviCommission: 100, showChat: true },
  locales: {
    'en-US': flag('English', 'us-uk'),
    'de-DE': flag('Deutsche', 'de'),
    'zh-CN': flag('中文', 'cn'),
    'sa-AR': flag('عربى', 'sa'),
    'in-HI': flag('हिन्दी', 'in'),
    'bh-ID': flag('bahasa Indonesia', 'id'),
    'pt-BR': flag('luso-brasileiros', 'br'),
    'ru-RU': flag('русский', 'ru'),
    'th-TH': flag('ไทย', 'th'),
  },
  market: { minListPrice: 1, maxListPrice: 200000, commission: 15, noCommissionBelow: 10 },
  crafting: { maxUserSlots: 6 },
  eth: { createCost: 1500, tradeCost: 700 },
  switchStreamerCategory: true,
  showcase: { slots: 25, purchaseCost: 250 },
} satisfies AppSettings;
