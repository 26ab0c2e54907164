/*
 * Turns a card's raw values into the short texts on its face, with an empty string where there is
 * nothing to show.
 */
import type { ShownCard } from '../types';

interface Mint {
  mintBatch?: string;
  mintNumber?: number | null;
  limitedEdition?: boolean;
  minted?: number;
}

/** Returns a mint number as text: "A12", or "12/500" for a limited edition. Empty if there is none. */
export function mintText({ mintBatch = '', mintNumber, limitedEdition, minted = 0 }: Mint): string {
  // Null, undefined and 0 all count as having no mint number.
  if (!mintNumber) return '';
  return limitedEdition ? `${mintNumber}/${minted}` : `${mintBatch}${mintNumber}`;
}

/**
 * The edition's fields come after the spread, so the template's values win over any on the copy.
 */
export const mintOf = ({ cardTemplate, ...copy }: ShownCard): string =>
  mintText({ ...copy, limitedEdition: cardTemplate?.limitedEdition, minted: cardTemplate?.minted });

export const seasonText = (season: unknown): string =>
  season === 'Founders' ? 'Founders' : `Season ${season ?? ''}`.trim();

export function countText(count = 1): string {
  if (count <= 1) return '';
  return count > 99 ? 'x99+' : `x${count}`;
}

const BEST_RATING = 100;

/**
 * Limits only the upper end: 105 becomes "100".
 */
export const ratingText = (rating: number): string => String(Math.min(rating, BEST_RATING));
