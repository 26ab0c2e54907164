import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

/** How a tier is celebrated where a card is shown large. */
export interface TierLook {
  name: 'common' | 'uncommon' | 'superior' | 'epic' | 'legendary' | 'crafting';
  /** Its light. */
  color: string;
  /** 0: an everyday find, up to 3: the rarest. */
  rank: 0 | 1 | 2 | 3;
}

const COMMON: TierLook = { name: 'common', color: colors.light, rank: 0 };
const UNCOMMON: TierLook = { name: 'uncommon', color: colors.positive, rank: 0 };
const SUPERIOR: TierLook = { name: 'superior', color: colors.superiorTier, rank: 1 };
const EPIC: TierLook = { name: 'epic', color: colors.epicTier, rank: 2 };
const LEGENDARY: TierLook = { name: 'legendary', color: colors.legendaryTier, rank: 3 };

/** Of whatever was crafted, whichever tier it has. */
export const CRAFTING_LOOK: TierLook = { name: 'crafting', color: colors.darkTeal, rank: 1 };

const LOOKS = new Map<string | undefined, TierLook>([
  ['Uncommon', UNCOMMON],
  ['Tier 1 Superior', SUPERIOR],
  ['Roles', SUPERIOR],
  ['Tier 2 Epic', EPIC],
  ['Mastery Roles', EPIC],
  ['Tier 3 Legendary', LEGENDARY],
  ['Legendary Roles', LEGENDARY],
  ['Limited Editions', LEGENDARY],
  ['Special Editions', LEGENDARY],
  ['FACEIT Major 2018', LEGENDARY],
  ['Blast Pro Series 2018', LEGENDARY],
  ['Blast Pro Series 2018 Holographic', LEGENDARY],
]);

/** Of a card's template; stickers, and cards whose template isn't there, look like common ones. */
export const tierLook = (template?: Pick<CardTemplate, 'treatment'>): TierLook =>
  LOOKS.get(template?.treatment?.tier) ?? COMMON;
