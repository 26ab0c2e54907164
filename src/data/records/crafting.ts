import type { Image } from './images';

export interface CraftingRequirement {
  /** Unique across all plans. */
  id: number;
  name: string;
  entityType: 'card' | 'sticker';
  /** The user can give items of any of these templates. */
  entityTemplateIds: number[];
  count: number;
  theme?: { images: Image[]; treatment?: { season: string; name?: string } };
}

export interface CraftingPrize {
  /** The card's rarity. */
  name: string;
  /** The prize is a card of one of these templates. */
  entityTemplateIds: number[];
  theme?: { images: Image[] };
}

/** A recipe: the user gives some items and coins, and gets a new card after a while. */
export interface CraftingPlan {
  id: number;
  name: string;
  subName: string;
  silvercoinCost: number;
  /**
   * Price in crafting coins for skipping the whole `duration`. Until the craft has started, the service may leave out
   * the price and the duration.
   */
  craftingcoinInstantCost?: number;
  /** In seconds. */
  duration?: number;
  requirements: CraftingRequirement[];
  prizes: CraftingPrize[];
}

/** The plan of a craft that has been started. */
export interface CraftedPlan {
  /** Id of the `CraftingPlan`. The service doesn't promise to send it. */
  id?: number;
  /** In seconds. Always above 0. */
  duration: number;
  /** Price in crafting coins for skipping the whole `duration`. Later, the user pays only for the time that is left. */
  craftingcoinInstantCost: number;
  name?: string;
  theme?: { name: string; color: string };
}

/** A craft that is running or waiting to be opened. */
export interface CraftingSlot {
  id: number;
  start: string;
  end: string;
  plan: CraftedPlan;
  /** Only present if the user has bought this slot. */
  slotType?: unknown;
}

/** An additional slot that the user can buy. */
export interface CraftingSlotType {
  id: number;
  nuvcoinCost: number;
}

export interface TemplateUserCount {
  id: number;
  userCount: number;
}

/** How many items the user owns for a requirement. If a template is in several collections, count it only once. */
export interface RequirementUserCounts {
  cardTemplatesByCollection: { cardTemplates: TemplateUserCount[] }[];
  stickerTemplatesByCollection: { stickerTemplates: TemplateUserCount[] }[];
}
