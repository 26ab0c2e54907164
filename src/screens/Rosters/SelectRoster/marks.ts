import type { Circuit, UltimateTeamRoster } from '@/data/records';
import { isPlayable } from '../isPlayable';

/** From here on a roster can be much stronger than its opponent's. */
const STRONG = 75;
const MUCH_STRONGER = 10;

/** Not at least as high: each must be just what the circuit asks for. */
function breaksRules({ level, cards }: UltimateTeamRoster, rules: Circuit['rules']): boolean {
  const { rosterLevel, cardLevel } = rules ?? {};
  if (rosterLevel && (level || 1) !== rosterLevel) return true;
  return cards.some(
    (card) => cardLevel && (card.cardLevel < cardLevel.min || card.cardLevel > cardLevel.max),
  );
}

const isTooStrong = ({ rating = 0 }: UltimateTeamRoster, enemyRating = 0): boolean =>
  enemyRating > 0 && rating > STRONG && rating - enemyRating > MUCH_STRONGER;

/** What is to be said of a roster before a match. */
export const marksOf = (roster: UltimateTeamRoster, rules?: Circuit['rules'], enemyRating?: number) => ({
  hasWrongLevel: breaksRules(roster, rules),
  isIncomplete: !isPlayable(roster),
  isTooStrong: isTooStrong(roster, enemyRating),
});
