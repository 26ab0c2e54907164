import type { UltimateTeamRoster } from '@/data/records';

const SLOTS = 5;

/** Full and within the cap: what the service lets play. */
export const isPlayable = ({ cards, salaryOverLimit }: UltimateTeamRoster): boolean =>
  cards.length >= SLOTS && !salaryOverLimit;
