import type { UltimateTeamRoster } from '@/data/records';

const SLOTS = 5;

/** For matches, the service only accepts full rosters within the salary cap. */
export const isPlayable = ({ cards, salaryOverLimit }: UltimateTeamRoster): boolean =>
  cards.length >= SLOTS && !salaryOverLimit;
