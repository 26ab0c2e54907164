import type { Season } from '@service/records';

/** The first season, as spelled in templates and treatments. The app chooses the card's design by this exact text. */
export const FOUNDER_SEASON = 'First Edition';

/** Newest first, the order in which the app's settings must list them. */
export const SEASONS = ['2022', '2021', '2020', '2019', '2018', FOUNDER_SEASON];

const FOUNDER_NAME = 'Zaruvavi Vaveziv';

/** Converts the founder season's other names to the one in templates. */
function seasonKey(value: string | number): string {
  const text = String(value);
  const isFounder = text === FOUNDER_NAME || text === '2017' || text.startsWith('Founder');
  return isFounder ? FOUNDER_SEASON : text;
}

/** An empty list means all seasons. */
export const isInSeasons = (season: string | number, wanted: readonly string[]) =>
  wanted.length === 0 || wanted.some((one) => seasonKey(one) === seasonKey(season));

/** The season's name in the app's settings and in packs. */
export const seasonName = (season: string) => (season === FOUNDER_SEASON ? FOUNDER_NAME : season);

export const seasonRecord = (season: string): Season =>
  season === FOUNDER_SEASON ? { id: '2017', name: FOUNDER_NAME } : { id: season, name: `Season ${season}` };

/** Whether cards of this season are sent as finished images. For older ones, the app adds texts or combines layers. */
export const isRendered = (season: string | number) => Number(season) >= 2020;
