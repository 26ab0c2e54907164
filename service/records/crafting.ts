import type { CraftingSlotType } from '@/data/records/crafting';
import type { CardTemplate } from './cardTemplates';
import type { Image } from './images';
import type { StickerTemplate } from './stickers';

export type * from '@/data/records/crafting';

export interface CraftingRequirement {
  /** Unique over all plans. */
  id: number;
  name: string;
  entityType: 'card' | 'sticker';
  /** The templates whose items count. */
  entityTemplateIds: number[];
  /** Items needed. */
  count: number;
  theme?: { images: Image[]; treatment: { season: string; name: string } };
}

export interface CraftingPrize {
  /** A rarity's name. */
  name: string;
  /** The card templates it can be. */
  entityTemplateIds: number[];
  theme?: { images: Image[] };
}

/** A recipe. */
export interface CraftingPlan {
  id: number;
  name: string;
  subName: string;
  silvercoinCost: number;
  /** Seconds, above 0. */
  duration: number;
  /** Price of opening with the whole duration left. */
  craftingcoinInstantCost: number;
  requirements: CraftingRequirement[];
  prizes: CraftingPrize[];
  theme?: { name: string; color: string };
}

/** A craft that runs, or waits to be opened. */
export interface CraftingSlot {
  id: number;
  start: string;
  end: string;
  plan: CraftingPlan;
  /** Only on a bought slot. */
  slotType?: CraftingSlotType;
}

/** What the user owns toward a requirement. A template of several collections has its whole count in each. */
export interface RequirementUserCounts {
  cardTemplatesByCollection: { cardTemplates: (CardTemplate & { userCount: number })[] }[];
  stickerTemplatesByCollection: { stickerTemplates: (StickerTemplate & { userCount: number })[] }[];
}
