import type { Amount } from './amount';
import type { NewCard } from './cards';
import type { Image, Video } from './images';
import type { NewSticker } from './stickers';
import type { Treatment } from './treatments';

/** `usd` or anything else is US dollars. */
export type CostType = 'deruduvi' | 'silvercoins' | 'craftingcoins' | 'usd';

export interface TreatmentChance {
  treatmentId: number;
  tier: string;
  name: string;
  /** Per cent. */
  chance: number;
}

export interface PackTemplate {
  id: number;
  /** Owned packs are grouped by it. */
  name: string;
  description: string;
  categoryId: number;
  /** From 9,999,999 on: not for sale in the app. */
  cost: Amount;
  costType: CostType;
  /** While true, `saleCost` is charged. */
  sale: boolean;
  saleCost: Amount;
  inventoryCount: number;
  /** To be buyable both are set and now lies between them. */
  purchaseStart?: string;
  purchaseEnd?: string;
  /** Such packs can be neither opened nor listed. */
  comingSoon: boolean;
  acquireType: ('store' | 'iap' | 'craft' | 'reward' | 'zarn' | 'spinner')[];
  starter?: boolean;
  limited?: boolean;
  legacy?: boolean;
  /** 'general' packs are shown in the Packs tab. */
  packPrimary: string;
  treatmentsChance?: TreatmentChance[];
  properties: { seasons: string[]; [name: string]: unknown };
  treatment?: Treatment;
  inCirculation?: number;
  images: Image[];
  videos: Video[];
}

/** One owned, unopened pack. Its template's id stands in `packTemplate`. */
export interface Pack {
  id: number;
  packTemplate: PackTemplate;
}

/** What a pack or a craft gave, in the order of its reveal. */
export interface PackContents {
  cards: NewCard[];
  stickers: NewSticker[];
}
