import { useState } from 'react';
import { bonusText } from '@/components/rosters/StatBonusChip';
import type { UltimateTeamRoster } from '@/data/records';
import { t } from '@/translations/t';
import { statsOf } from './stats';

interface Effect {
  label: string;
  /** Signed: "+$1,250". */
  value: string;
  mood: 'good' | 'bad' | 'neutral';
}

const signed = (value: number, text: string) => `${value > 0 ? '+' : '-'}${text}`;
const moodOf = (value: number): Effect['mood'] => (value > 0 ? 'good' : 'bad');

/** What has changed between two states of a roster. */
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
      // Without what fractions leave behind the decimals.
      const difference = Number((value - (statsBefore[place]?.value ?? 0)).toFixed(6));
      return { label, difference, value: bonusText(difference), mood: moodOf(difference) };
    }),
  ];
  return effects.filter(({ difference }) => difference !== 0);
}

/** Tells states of a roster apart that its owner has brought about. */
const choicesOf = ({ cards }: UltimateTeamRoster) =>
  cards
    .map(({ card, roleId, isFlex }) => `${isFlex ? 'flex' : roleId} ${card.id} ${card.level}`)
    .sort()
    .join();

/** What the last change of cards or levels has done to a roster that is being edited. */
export function useLastEffects(roster: UltimateTeamRoster): Effect[] {
  const [seen, setSeen] = useState({ before: roster, now: roster });
  // A choice shows at once, and its figures only when the service has told them: those belong to the same change.
  if (seen.now !== roster) {
    const isNew = choicesOf(seen.now) !== choicesOf(roster);
    setSeen({ before: isNew ? seen.now : seen.before, now: roster });
  }
  return effectsOf(seen.before, roster);
}
