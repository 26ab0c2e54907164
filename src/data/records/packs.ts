import type { Amount } from './amount';
import type { NewCard } from './cards';
import type { Image, Video } from './images';
import type { NewSticker } from './stickers';
import type { Treatment } from './treatments';

/** The currency of a price. 'deruduvi' means nuvcoins. Treat unknown values as US dollars. */
export type CostType = 'deruduvi' | 'silvercoins' | 'craftingcoins' | 'usd';

export interface TreatmentChance {
  treatmentId: number;
  tier: string;
  name: string;
  /** In percent. */
  chance: number;
}

/** What all packs of one kind have in common. */
export interface PackTemplate {
  id: number;
  /** Unique, because the app groups owned packs by name. */
  name: string;
  description: string;
  categoryId: number;
  /** Packs for 9,999,999 or more aren't for sale in the app. */
  cost: Amount;
  costType: CostType;
  sale: boolean;
  saleCost: Amount;
  /** Number of packs left in the store. */
  inventoryCount: number;
  /** The pack can be bought from `purchaseStart` to `purchaseEnd`. If either is absent, it can't be bought. */
  purchaseStart?: string;
  purchaseEnd?: string;
  /** While true, these packs can't be opened or listed on the market. */
  comingSoon: boolean;
  acquireType: ('store' | 'iap' | 'craft' | 'reward' | 'zarn' | 'spinner')[];
  /** If `starter`, `limited` or `legacy` is true, the shop in the Packs tab doesn't list the pack. */
  starter?: boolean;
  limited?: boolean;
  legacy?: boolean;
  /** The shop in the Packs tab only lists packs with the value 'general'. */
  packPrimary: string;
  treatmentsChance?: TreatmentChance[];
  properties: { seasons: string[]; [name: string]: unknown };
  treatment?: Treatment;
  inCirculation?: number;
  images: Image[];
  videos: Video[];
}

/** An unopened pack that a user owns. */
export interface Pack {
  id: number;
  packTemplate: PackTemplate;
}

/** The cards and stickers from a pack or a craft, in the order in which the app reveals them. */
export interface PackContents {
  cards: NewCard[];
  stickers: NewSticker[];
}
