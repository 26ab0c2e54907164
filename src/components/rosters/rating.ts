/*
 * Turns roster ratings, roster levels and role names into what the roster components show: colors,
 * border images, icons and short labels. A rating first becomes a bracket from 1 to 5, which then
 * selects a look, while a level selects its look directly from the same map. A lookup that finds
 * nothing falls back to a default instead of failing.
 */
import commonBorder from '@assets/images/borders/OVR/common_OVR_border.png';
import epicBorder from '@assets/images/borders/OVR/epic_OVR_border.png';
import legendaryBorder from '@assets/images/borders/OVR/legendary_OVR_border.png';
import superiorBorder from '@assets/images/borders/OVR/superior_OVR_border.png';
import uncommonBorder from '@assets/images/borders/OVR/uncommon_OVR_border.png';
import entryIcon from '@assets/images/icons/roles/role_entry.png';
import flexIcon from '@assets/images/icons/roles/role_flex.png';
import riflerIcon from '@assets/images/icons/roles/role_rifler.png';
import sniperIcon from '@assets/images/icons/roles/role_sniper.png';
import supportIcon from '@assets/images/icons/roles/role_support.png';
import { colors } from '@/theme/colors';

interface Look {
  color: string;
  alphaColor: string;
  border: number;
}

const COMMON: Look = { color: colors.rosterOne, alphaColor: colors.rosterOne15, border: commonBorder };

/** Colors and borders for the rating brackets 1 to 5, and also for the roster levels 1 to 5. */
const LOOKS = new Map<number, Look>([
  [1, COMMON],
  [2, { color: colors.rosterTwo, alphaColor: colors.rosterTwo15, border: uncommonBorder }],
  [3, { color: colors.rosterThree, alphaColor: colors.rosterThree15, border: superiorBorder }],
  [4, { color: colors.rosterFour, alphaColor: colors.rosterFour15, border: epicBorder }],
  [5, { color: colors.rosterFive, alphaColor: colors.rosterFive15, border: legendaryBorder }],
]);

/** The lowest ratings of brackets 5 to 2. Ratings below all of these are in bracket 1. */
const BRACKETS = [
  [92, 5],
  [85, 4],
  [77, 3],
  [71, 2],
] as const;

/**
 * Takes the first entry whose start the rating reaches, so BRACKETS has to stay sorted from high
 * to low. A rating of 85 misses 92 and gives 4, 84 gives 3, and 70 or no rating gives 1.
 */
export const getRosterOVRBracket = (rating = 0): number =>
  BRACKETS.find(([start]) => rating >= start)?.[1] ?? 1;

const lookOf = (rating?: number): Look => LOOKS.get(getRosterOVRBracket(rating)) ?? COMMON;

export const getRosterOVRColor = (rating?: number): string => lookOf(rating).color;
export const getRosterOVRColorAlpha = (rating?: number): string => lookOf(rating).alphaColor;
export const getRosterOVRBorder = (rating?: number): number => lookOf(rating).border;

/**
 * A level has to match a key exactly. Level 0 or 6 gives a transparent color here, but the common
 * border below.
 */
export const getRosterLevelColor = (level = 0): string => LOOKS.get(level)?.color ?? colors.transparent;
export const getRosterLevelBorder = (level = 0): number => (LOOKS.get(level) ?? COMMON).border;

const ROLE_LOGOS = new Map<string, number>([
  ['Rifler', riflerIcon],
  ['Sniper', sniperIcon],
  ['Support', supportIcon],
  ['Entry', entryIcon],
  ['Entry Fragger', entryIcon],
]);

/**
 * The match is exact, including case. A role without an entry, such as 'In Game Leader', gets the
 * flex icon.
 */
export const getRoleLogo = (roleName: string): number => ROLE_LOGOS.get(roleName) ?? flexIcon;

const SHORT_ROLES = new Map([
  ['Entry Fragger', 'Entry'],
  ['In Game Leader', 'IGL'],
]);

export const getRoleText = (roleName: string): string => SHORT_ROLES.get(roleName) ?? roleName;

/**
 * Changes only the first letter of each word: 'entry fragger' becomes 'Entry Fragger', and 'IGL'
 * stays as it is.
 */
export const sentenceCase = (text: string): string =>
  text
    .split(' ')
    .map((word) => word.slice(0, 1).toUpperCase() + word.slice(1))
    .join(' ');
