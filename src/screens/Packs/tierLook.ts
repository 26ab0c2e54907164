import epicGlow from '@assets/images/animation/sequences/glow/epic-glow.webp';
import legendaryGlow from '@assets/images/animation/sequences/glow/legendary-glow.webp';
import superiorGlow from '@assets/images/animation/sequences/glow/superior-glow.webp';
import common from '@assets/images/backgrounds/packopening/common.jpg';
import crafting from '@assets/images/backgrounds/packopening/crafting.jpg';
import epic from '@assets/images/backgrounds/packopening/epic.jpg';
import legendary from '@assets/images/backgrounds/packopening/legendary.jpg';
import superior from '@assets/images/backgrounds/packopening/superior.jpg';
import uncommon from '@assets/images/backgrounds/packopening/uncommon.jpg';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

/** How a tier is celebrated. */
export interface TierLook {
  /** Fills the screen behind the item. */
  background: number;
  /** Its light. */
  color: string;
  /** 0: an everyday find, up to 3: the rarest. */
  rank: 0 | 1 | 2 | 3;
}

const COMMON: TierLook = { background: common, color: colors.light, rank: 0 };
const UNCOMMON: TierLook = { background: uncommon, color: colors.positive, rank: 0 };
const SUPERIOR: TierLook = { background: superior, color: colors.superiorTier, rank: 1 };
const EPIC: TierLook = { background: epic, color: colors.epicTier, rank: 2 };
const LEGENDARY: TierLook = { background: legendary, color: colors.legendaryTier, rank: 3 };

export const CRAFTING_LOOK: TierLook = { background: crafting, color: colors.darkTeal, rank: 1 };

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

const GLOWS = new Map([
  ['Tier 3 Legendary', legendaryGlow],
  ['Tier 2 Epic', epicGlow],
  ['Tier 1 Superior', superiorGlow],
]);

/** The light behind a card; only the esports cards have one. */
export const glowOf = ({
  categoryId,
  treatment,
}: Pick<CardTemplate, 'categoryId' | 'treatment'>): number | undefined =>
  categoryId === 1 ? GLOWS.get(treatment?.tier) : undefined;
