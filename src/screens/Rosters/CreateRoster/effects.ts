import { useState } from 'react';
import { bonusText } from '@/components/rosters/StatBonusChip';
import type { UltimateTeamRoster } from '@/data/records';
import { t } from '@/translations/t';
import { statsOf } from './stats';

interface Effect {
  label: string;
  /** The difference with its sign, such as "+$1,250". */
  value: string;
  mood: 'good' | 'bad' | 'neutral';
}

const signed = (value: number, text: string) => `${value > 0 ? '+' : '-'}${text}`;
const moodOf = (value: number): Effect['mood'] => (value > 0 ? 'good' : 'bad');

export function effectsOf(before: UltimateTeamRoster, after: UltimateTeamRoster): Effect[] {
  const rating = (after.rating ?? 0) - (before.rating ?? 0);
  const salary = (after.salary ?? 0) - (before.salary ?? 0);
  const statsBefore = statsOf(before.stats);
  const effects: (Effect & { difference: number })[] = [
    {
      label: t('label_rating', 'RATING'),
      difference: rating,
      value: signed(rating, String(Number(Math.abs(rating).toFixed(1)))),
      mood: moodOf(rating),
    },
    {
      label: t('rosters_salary', 'SALARY'),
      difference: salary,
      value: signed(salary, `$${Math.abs(salary).toLocaleString('en-US')}`),
      mood: after.salaryOverLimit ? 'bad' : 'neutral',
    },
    ...statsOf(after.stats).map(({ label, value }, place) => {
      // Without rounding, floating-point errors would look like a difference.
      const difference = Number((value - (statsBefore[place]?.value ?? 0)).toFixed(6));
      return { label, difference, value: bonusText(difference), mood: moodOf(difference) };
    }),
  ];
  return effects.filter(({ difference }) => difference !== 0);
}

const choicesKey = ({ cards }: UltimateTeamRoster) =>
  cards
    .map(({ card, roleId, isFlex }) => `${isFlex ? 'flex' : roleId} ${card.id} ${card.level}`)
    .sort()
    .join();

/** Returns how the last change of cards or levels has affected the roster. */
export function useLastEffects(roster: UltimateTeamRoster): Effect[] {
  const [seen, setSeen] = useState({ before: roster, now: roster });
  // A new card shows immediately, but the roster's new ratings arrive later. So when they arrive, still compare them
  // with the roster from before the card was added.
  if (seen.now !== roster) {
    const isNew = choicesKey(seen.now) !== choicesKey(roster);
    setSeen({ before: isNew ? seen.now : seen.before, now: roster });
  }
  return effectsOf(seen.before, roster);
}
