import type { Season } from '../records';

export const FOUNDER_SEASON: Season = { id: '2017', name: 'Zaruvavi Vaveziv' };

type SeasonValue = string | number | Season;

export function seasonOf(value: SeasonValue): Season;
export function seasonOf(value: SeasonValue | null | undefined): Season | undefined;
export function seasonOf(value: SeasonValue | null | undefined): Season | undefined {
  if (value === null || value === undefined) return undefined;
  if (typeof value === 'object') return value;
  const text = String(value);
  if (text.startsWith('Founder') || text === '2017' || text === FOUNDER_SEASON.name) return FOUNDER_SEASON;
  return { id: text, name: /\d{4}/.test(text) ? `Season ${text}` : text };
}

/** The service expects the founder season's name instead of its year. */
export const formatSeasonsParam = (
  seasons: string | number | readonly (string | number)[] | undefined,
): string | undefined =>
  seasons === undefined
    ? undefined
    : [seasons]
        .flat()
        .join(',')
        .replace(/\b2017\b/, FOUNDER_SEASON.name);

export type FormattedSeason = Season & { _id: string };

export function formatSeason(value: SeasonValue): FormattedSeason;
export function formatSeason(value: SeasonValue | null | undefined): FormattedSeason | undefined;
export function formatSeason(value: SeasonValue | null | undefined): FormattedSeason | undefined {
  const season = seasonOf(value);
  return season && { ...season, _id: String(season.id) };
}
