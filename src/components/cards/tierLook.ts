import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

export interface TierLook {
  name: 'common' | 'uncommon' | 'superior' | 'epic' | 'legendary' | 'crafting';
  /** Color of the light effects. */
  color: string;
  /** The higher, the stronger the effects when the card is revealed. */
  rank: 0 | 1 | 2 | 3;
}

const COMMON: TierLook = { name: 'common', color: colors.light, rank: 0 };
const UNCOMMON: TierLook = { name: 'uncommon', color: colors.positive, rank: 0 };
const SUPERIOR: TierLook = { name: 'superior', color: colors.superiorTier, rank: 1 };
const EPIC: TierLook = { name: 'epic', color: colors.epicTier, rank: 2 };
const LEGENDARY: TierLook = { name: 'legendary', color: colors.legendaryTier, rank: 3 };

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

/** Without a template, such as for stickers, returns the look of common cards. */
export const tierLook = (template?: Pick<CardTemplate, 'treatment'>): TierLook =>
  LOOKS.get(template?.treatment?.tier) ?? COMMON;
