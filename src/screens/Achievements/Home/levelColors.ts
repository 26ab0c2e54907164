import { isDone } from '@/data/achievements/selections';
import type { Achievement } from '@/data/records';
import { colors } from '@/theme/colors';

/** The colors at the left and right end. */
export type Gradient = readonly [string, string];

const DONE: Gradient = [colors.positive20, colors.darkPurple];
const GOLD: Gradient = [colors.lightgoldBack, colors.goldBack];
const BACKGROUNDS: Gradient[] = [
  [colors.darkPurple, colors.darkPurple],
  [colors.lightbronzeBack, colors.bronzeBack],
  [colors.lightsilverBack, colors.silverBack],
  GOLD,
];
const TRACKS: Gradient[] = [
  [colors.darkPink, colors.lightPink],
  [colors.bronze, colors.lightBronze],
  [colors.silver, colors.lightSilver],
  [colors.gold, colors.lightGold],
];
const READY: Gradient = [colors.darkGreen, colors.positive];

const ofLevel = ({ progress }: Achievement, gradients: Gradient[]): Gradient =>
  gradients[progress.currentLevel - 1] ?? gradients[0] ?? DONE;

export function backgroundColorsOf(quest: Achievement): Gradient {
  if (isDone(quest)) return DONE;
  return quest.singleTier ? GOLD : ofLevel(quest, BACKGROUNDS);
}

export const progressColorsOf = (quest: Achievement): Gradient =>
  quest.progress.claimAvailable ? READY : ofLevel(quest, TRACKS);
