import type { Circuit, UltimateTeamRoster } from '@/data/records';
import { isPlayable } from '../isPlayable';

/** Above this rating, a roster is too strong for opponents whose rating is lower by more than `LARGE_LEAD`. */
const STRONG_RATING = 75;
const LARGE_LEAD = 10;

/** The roster's level must match exactly: a higher one breaks the rules too. */
function breaksRules({ level, cards }: UltimateTeamRoster, rules: Circuit['rules']): boolean {
  const { rosterLevel, cardLevel } = rules ?? {};
  if (rosterLevel && (level || 1) !== rosterLevel) return true;
  return cards.some(
    (card) => cardLevel && (card.cardLevel < cardLevel.min || card.cardLevel > cardLevel.max),
  );
}

const isTooStrong = ({ rating = 0 }: UltimateTeamRoster, enemyRating = 0): boolean =>
  enemyRating > 0 && rating > STRONG_RATING && rating - enemyRating > LARGE_LEAD;

export const findWarnings = (roster: UltimateTeamRoster, rules?: Circuit['rules'], enemyRating?: number) => ({
  hasWrongLevel: breaksRules(roster, rules),
  isIncomplete: !isPlayable(roster),
  isTooStrong: isTooStrong(roster, enemyRating),
});
