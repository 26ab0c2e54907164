import type { Season } from '@service/records';

/** As templates and treatments carry the first season: older card faces are chosen by this very text. */
export const FOUNDER_SEASON = 'First Edition';

/** Newest first, as the settings list them. */
export const SEASONS = ['2022', '2021', '2020', '2019', '2018', FOUNDER_SEASON];

const FOUNDER_NAME = 'Zaruvavi Vaveziv';

/** The season as templates carry it, whatever form it came in. */
function seasonKey(value: string | number): string {
  const text = String(value);
  const isFounder = text === FOUNDER_NAME || text === '2017' || text.startsWith('Founder');
  return isFounder ? FOUNDER_SEASON : text;
}

/** Whether a season is among those asked for; none asked for means all. */
export const isInSeasons = (season: string | number, asked: readonly string[]) =>
  asked.length === 0 || asked.some((one) => seasonKey(one) === seasonKey(season));

/** The name that the season pickers show. */
export const seasonName = (season: string) => (season === FOUNDER_SEASON ? FOUNDER_NAME : season);

export const seasonRecord = (season: string): Season =>
  season === FOUNDER_SEASON ? { id: '2017', name: FOUNDER_NAME } : { id: season, name: `Season ${season}` };

/** Cards of these seasons come as finished pictures; the older ones are put together from layers. */
export const isRendered = (season: string | number) => Number(season) >= 2020;
