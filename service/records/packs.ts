import type { CostType, TreatmentChance } from '@/data/records/packs';
import type { Card } from './cards';
import type { Image, Video } from './images';
import type { Sticker } from './stickers';
import type { Treatment } from './treatments';

export type * from '@/data/records/packs';

/** What all packs of one kind have in common. */
export interface PackTemplate {
  id: number;
  /** Unique, because the app groups owned packs by name. */
  name: string;
  description: string;
  categoryId: number;
  /** Price in the coin named by `costType`. Packs for 9,999,999 or more aren't for sale in the app. */
  cost: number;
  costType: CostType;
  /** While true, the pack costs `saleCost` instead. */
  sale: boolean;
  saleCost: number;
  /** Number of packs left in the store. */
  inventoryCount: number;
  /** The pack can be bought from `purchaseStart` to `purchaseEnd`. If either is absent, it can't be bought. */
  purchaseStart?: string;
  purchaseEnd?: string;
  /** While true, these packs can't be opened or listed on the market. */
  comingSoon: boolean;
  /** All ways to get the pack. */
  acquireType: ('store' | 'iap' | 'craft' | 'reward' | 'zarn' | 'spinner')[];
  /** If `starter`, `limited` or `legacy` is true, the store doesn't show the pack. */
  starter: boolean;
  limited: boolean;
  legacy: boolean;
  /** The Packs tab only shows packs with the value 'general'. */
  packPrimary: string;
  /** Odds of each treatment (card design), in percent. */
  treatmentsChance: TreatmentChance[];
  /** `seasons` lists the seasons of the cards in the pack. */
  properties: { seasons: string[]; [name: string]: unknown };
  treatment?: Treatment;
  images: Image[];
  videos: Video[];
}

/** An unopened pack that a user owns. */
export interface Pack {
  id: number;
  packTemplateId: number;
  packTemplate: PackTemplate;
  isMarketList?: boolean;
  /** Id of the listing. Only present while the pack is on the market. */
  marketId?: number;
}

/** The cards and stickers from a pack or a craft, in the order in which the app reveals them. */
export interface PackContents {
  cards: Card[];
  stickers: Sticker[];
}
