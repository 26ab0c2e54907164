import type { Treatment } from '@/data/records';

const FOUNDER_SEASON = 'First Edition';

/** The first season whose cards the service finishes; older ones are put together here. */
const FIRST_FINISHED_SEASON = 2020;

/** Takes a template's season in every form it comes in: a number, a text, or none at all. */
export const isOldSeason = (season: unknown): boolean =>
  season === FOUNDER_SEASON || Number(season ?? 0) < FIRST_FINISHED_SEASON;

/** Height to width, by the treatment's season. */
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

/** What of a template decides its shape. */
export interface CardShape {
  categoryId: number;
  treatment?: Pick<Treatment, 'season'>;
}

/** How high a card is drawn at a width. One whose template isn't known yet has the newest shape. */
export function cardHeight(template: CardShape | undefined, width: number): number {
  const ratio =
    template &&
    CATEGORIES_WITH_RATIOS.includes(template.categoryId) &&
    RATIOS.get(template.treatment?.season ?? '2017');
  return width * (ratio || NEWEST_RATIO);
}
