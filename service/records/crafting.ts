import type { CraftingSlotType } from '@/data/records/crafting';
import type { CardTemplate } from './cardTemplates';
import type { Image } from './images';
import type { StickerTemplate } from './stickers';

export type * from '@/data/records/crafting';

/** Items that the user must give for a craft. */
export interface CraftingRequirement {
  /** Unique across all plans. */
  id: number;
  name: string;
  entityType: 'card' | 'sticker';
  /** The user can give items of any of these templates. */
  entityTemplateIds: number[];
  /** How many items the user must give. */
  count: number;
  theme?: { images: Image[]; treatment: { season: string; name: string } };
}

/** A card that the craft may bring. */
export interface CraftingPrize {
  /** Name of the card's tier. */
  name: string;
  /** The prize is a card of one of these templates. */
  entityTemplateIds: number[];
  theme?: { images: Image[] };
}

/** A recipe: the user gives some items and coins, and gets new cards after a while. */
export interface CraftingPlan {
  id: number;
  name: string;
  subName: string;
  silvercoinCost: number;
  /** In seconds. Always above 0. */
  duration: number;
  /** Price in crafting coins for skipping the whole `duration`. It falls as time passes. */
  craftingcoinInstantCost: number;
  requirements: CraftingRequirement[];
  prizes: CraftingPrize[];
  theme?: { name: string; color: string };
}

/** A craft that is running or waiting to be opened. */
export interface CraftingSlot {
  id: number;
  start: string;
  end: string;
  plan: CraftingPlan;
  /** Only present if the user has bought this slot. */
  slotType?: CraftingSlotType;
}

/**
 * The templates that a crafting requirement accepts, each with the number of items that the user owns. A template in
 * several collections appears in each of them, with its full count.
 */
export interface RequirementUserCounts {
  cardTemplatesByCollection: { cardTemplates: (CardTemplate & { userCount: number })[] }[];
  stickerTemplatesByCollection: { stickerTemplates: (StickerTemplate & { userCount: number })[] }[];
}
