import type { CostType, TreatmentChance } from '@/data/records/packs';
import type { Card } from './cards';
import type { Image, Video } from './images';
import type { Sticker } from './stickers';
import type { Treatment } from './treatments';

export type * from '@/data/records/packs';

export interface PackTemplate {
  id: number;
  /** Owned packs are grouped by it. */
  name: string;
  description: string;
  categoryId: number;
  /** From 9,999,999 on: not for sale in the app. */
  cost: number;
  costType: CostType;
  /** While true, `saleCost` is charged. */
  sale: boolean;
  saleCost: number;
  inventoryCount: number;
  /** To be buyable both are set and now lies between them. */
  purchaseStart?: string;
  purchaseEnd?: string;
  /** Such packs can be neither opened nor listed. */
  comingSoon: boolean;
  acquireType: ('store' | 'iap' | 'craft' | 'reward' | 'zarn' | 'spinner')[];
  starter: boolean;
  limited: boolean;
  legacy: boolean;
  /** 'general' packs are shown in the Packs tab. */
  packPrimary: string;
  treatmentsChance: TreatmentChance[];
  properties: { seasons: string[]; [name: string]: unknown };
  treatment?: Treatment;
  images: Image[];
  videos: Video[];
}

/** One owned, unopened pack. */
export interface Pack {
  id: number;
  packTemplateId: number;
  packTemplate: PackTemplate;
  isMarketList?: boolean;
  marketId?: number;
}

/** What a pack or a craft gave, in the order of its reveal. */
export interface PackContents {
  cards: Card[];
  stickers: Sticker[];
}
