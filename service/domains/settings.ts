import type { AppSettings } from '@service/records';
import type { Domain } from '../Domain';
import { cdnAddress } from '../world/addresses';
import { SEASONS, seasonName } from '../world/catalogue/seasons';
import { domainState } from '../world/parts';
import type { World } from '../world/World';

const language = (name: string, flag: string) => ({ name, image: cdnAddress(`/assets/flags/${flag}.png`) });

/** In the order of the language picker. */
export const LOCALES = {
  'en-US': language('English', 'us-uk'),
  'de-DE': language('Deutsche', 'de'),
  'zh-CN': language('中文', 'cn'),
  'sa-AR': language('عربى', 'sa'),
  'in-HI': language('हिन्दी', 'in'),
  'bh-ID': language('bahasa Indonesia', 'id'),
  'pt-BR': language('luso-brasileiros', 'br'),
  'ru-RU': language('русский', 'ru'),
  'th-TH': language('ไทย', 'th'),
};

/** In nuvcoins: for creating a card's Ethereum token, and for moving it to or from the owner's wallet. */
export const ETH_PRICES = { createCost: 1500, tradeCost: 700 };

/** The settings and the wheels must agree on this price. */
export const SPIN_PRICE = 10;

const unique = (texts: string[]) => [...new Set(texts)];

/** Whether the game's tutorial uses the images from 2021 instead of 2020. */
const onboarding = domainState(() => ({ switchOnboarding2021: true }));

function settingsOf(world: World, categoryId: number): AppSettings {
  const { catalogue } = world;
  const treatments = catalogue.treatments.filter((treatment) => treatment.categoryId === categoryId);
  const tiers = unique(treatments.map(({ tier }) => tier));
  const seasons = catalogue.seasonsOf(categoryId);
  return {
    // A category without cards has no seasons of its own.
    seasons: (seasons.length > 0 ? seasons : SEASONS).map(seasonName),
    locales: LOCALES,
    switchStreamerCategory: true,
    onboarding: onboarding(world),
    spinner: { purchaseSpin: SPIN_PRICE, interval: 0.5 },
    referral: { bonusDays: 30, recruiterBonus: 15, recruiteeBonus: 15 },
    eth: ETH_PRICES,
    version: { min: 0, latest: 0 },
    treatment: {
      tiers,
      tiersExtended: tiers,
      designations: unique(treatments.map(({ designation }) => designation)),
    },
    card: { rarities: unique(catalogue.cardTemplates.map(({ rarity }) => rarity)) },
    trade: { minDeruduvi: 10, deruduviCommission: 100, showChat: true },
    market: { minListPrice: 1, maxListPrice: 200_000, commission: 15, noCommissionBelow: 10 },
    crafting: { maxUserSlots: 6 },
    showcase: { slots: 25, purchaseCost: 250 },
  };
}

export const settings: Domain = ({ api, world, dev }) => {
  api.open.get('settings/:platform', ({ query }) => settingsOf(world, query.number('categoryId') || 1));

  dev.action(
    'onboarding',
    'Choose the design of the game’s tutorial',
    { look: ['2021', '2020'] },
    (input) => {
      onboarding(world).switchOnboarding2021 = input.text('look') !== '2020';
    },
  );
};
