import type { Treatment } from '@/data/records';

const FOUNDER_SEASON = 'First Edition';

/** From this season on, the service renders cards completely. For older ones, the app adds texts or combines layers. */
const FIRST_NEW_SEASON = 2020;

/** The season may be a number, a string or missing. */
export const isOldSeason = (season: unknown): boolean =>
  season === FOUNDER_SEASON || Number(season ?? 0) < FIRST_NEW_SEASON;

/** Height of a card divided by its width, by season. */
const RATIOS = new Map<unknown, number>([
  [FOUNDER_SEASON, 10 / 6],
  ['2017', 10 / 6],
  ['2018', 10 / 6],
  ['2019', 10 / 6],
  ['2020', 1.5],
  ['2021', 1.5],
]);
const NEWEST_RATIO = 1.4;

/** Only these categories have cards of the older shapes. */
const CATEGORIES_WITH_RATIOS = [1, 2];

export interface CardShape {
  categoryId: number;
  treatment?: Pick<Treatment, 'season'>;
}

/** Without a template, the card has the newest shape. */
export function cardHeight(template: CardShape | undefined, width: number): number {
  const ratio =
    template &&
    CATEGORIES_WITH_RATIOS.includes(template.categoryId) &&
    RATIOS.get(template.treatment?.season ?? '2017');
  return width * (ratio || NEWEST_RATIO);
}
