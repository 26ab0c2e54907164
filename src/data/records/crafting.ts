import type { Image } from './images';

export interface CraftingRequirement {
  /** Unique over all plans. */
  id: number;
  name: string;
  entityType: 'card' | 'sticker';
  /** The templates whose items count. */
  entityTemplateIds: number[];
  /** Items needed. */
  count: number;
  theme?: { images: Image[]; treatment?: { season: string; name?: string } };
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
  /** Price of opening it at once. Without it that is only known of a craft that runs. */
  craftingcoinInstantCost?: number;
  /** Seconds until it is ready. May be missing, like the price. */
  duration?: number;
  requirements: CraftingRequirement[];
  prizes: CraftingPrize[];
}

/** What a slot tells of its recipe. */
export interface CraftedPlan {
  /** Of the recipe. Nobody promises it. */
  id?: number;
  /** Seconds, above 0. */
  duration: number;
  /** Price of opening with the whole duration left. */
  craftingcoinInstantCost: number;
  name?: string;
  theme?: { name: string; color: string };
}

/** A craft that runs, or waits to be opened. */
export interface CraftingSlot {
  id: number;
  start: string;
  end: string;
  plan: CraftedPlan;
  /** Only on a bought slot. */
  slotType?: unknown;
}

export interface CraftingSlotType {
  id: number;
  nuvcoinCost: number;
}

/** How many items of a template the user owns. */
export interface TemplateUserCount {
  id: number;
  userCount: number;
}

/** What the user owns toward a requirement. A template of several collections has its whole count in each. */
export interface RequirementUserCounts {
  cardTemplatesByCollection: { cardTemplates: TemplateUserCount[] }[];
  stickerTemplatesByCollection: { stickerTemplates: TemplateUserCount[] }[];
}
