import type { NamedStat } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** Templates from `formatCardTemplate` have the statistics as JSON text. */
function listOf(stats: NamedStat[] | string | undefined): NamedStat[] {
  try {
    return recordsOf(typeof stats === 'string' ? JSON.parse(stats) : stats);
  } catch {
    return [];
  }
}

/** Statistics by name. */
export type Statistics = ReadonlyMap<string, number>;

export const readStatistics = (stats: NamedStat[] | string | undefined): Statistics =>
  new Map(
    listOf(stats)
      // Some values are quotients with many decimals.
      .map(({ name, value }) => [name, Number(Number(value).toFixed(4))] as const)
      .filter(([, value]) => Number.isFinite(value)),
  );

/** The service sends some values as text. */
export function numberOrZero(value: unknown): number {
  const figure = Number(value);
  return Number.isFinite(figure) ? figure : 0;
}

/** A score above 100 makes the bar longer than its track, on purpose. */
export const barWidth = (score: number) => `${Math.max(0, score)}%` as const;

export interface Score {
  title: string;
  /** A percentage, sometimes above 100. May come from the service, which doesn't always send a number. */
  score: unknown;
}

/** Calculates the scores for the backs of older cards from the player's statistics. */
export function derivedScores(stats: Statistics): Score[] {
  const stat = (name: string) => stats.get(name) ?? 0;
  const rounds = stat('roundsPlayed');
  const damage = stat('damagePerRound');
  return [
    { title: 'MATCH IMPACT', score: (100 * stat('killsPerRound') + damage) / 1.75 },
    { title: 'FIRST ROUND IMPACT', score: stat('teamWinAfterFirstKillPercent') },
    { title: 'SURVIVABILITY', score: (stat('deathsPerRound') * rounds) / 50 },
    { title: 'POWER', score: 1.15 * damage },
    { title: 'EFFECTIVENESS', score: rounds / stat('firstKillInWonRoundsPercent') / 6 },
  ];
}

interface StatGroup {
  title: string;
  rows: readonly { title: string; stat: string; suffix?: string }[];
}

export const BREAKDOWN: readonly StatGroup[] = [
  {
    title: 'General Stats Breakdown',
    rows: [
      { title: 'Rounds Played', stat: 'roundsPlayed' },
      { title: 'Maps Played', stat: 'mapsPlayed' },
    ],
  },
  {
    title: 'Stats Per Round',
    rows: [
      { title: 'Kills / round', stat: 'killsPerRound' },
      { title: 'Assists / round', stat: 'assistsPerRound' },
      { title: 'Deaths / round', stat: 'deathsPerRound' },
      { title: 'Damage / round', stat: 'damagePerRound' },
      { title: 'Grenade DMG / round', stat: 'grenadeDamagePerRound' },
    ],
  },
  {
    title: 'Opening Stats',
    rows: [
      { title: 'Total opening kills', stat: 'openTotalKills' },
      { title: 'Total opening deaths', stat: 'openTotalDeaths' },
      { title: 'Opening kill ratio', stat: 'openKillRatio' },
      { title: 'Opening kill rating', stat: 'openKillRating' },
      { title: 'Team win percent after first kill', stat: 'teamWinAfterFirstKillPercent', suffix: '%' },
      { title: 'First kill in won rounds', stat: 'firstKillInWonRoundsPercent', suffix: '%' },
    ],
  },
  {
    title: 'Weapon Stats',
    rows: [
      { title: 'Total grenade kills', stat: 'weaponGrenade' },
      { title: 'Total pistol kills', stat: 'weaponPistol' },
      { title: 'Total rifle kills', stat: 'weaponRifle' },
      { title: 'Total SMG kills', stat: 'weaponSMG' },
      { title: 'Total sniper kills', stat: 'weaponSniper' },
      { title: 'Total other kills', stat: 'weaponOther' },
    ],
  },
];
