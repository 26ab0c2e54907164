import { useState } from 'react';

/** The changes of both scores: the signed-in user's, and the other user's. */
export interface Impact {
  yours: number;
  theirs: number;
}

/** Undefined while the score changes are loading, and 'unknown' if they can't be calculated. */
type KnownImpact = Impact | 'unknown' | undefined;

export type SetImpact = (report: { id: number; impact: KnownImpact }) => void;

export interface Delta extends Impact {
  /** 'incomplete' while some score changes are loading, and 'unknown' if one can't be calculated. */
  state: 'complete' | 'incomplete' | 'unknown';
}

function sumOf(impacts: readonly KnownImpact[]): Delta {
  const known = impacts.filter((impact) => typeof impact === 'object');
  return {
    yours: known.reduce((sum, { yours }) => sum + yours, 0),
    theirs: known.reduce((sum, { theirs }) => sum + theirs, 0),
    state: impacts.includes('unknown')
      ? 'unknown'
      : known.length < impacts.length
        ? 'incomplete'
        : 'complete',
  };
}

/**
 * Adds up the score changes of a trade. Each card reports its own with `setImpact`; `cardIds` says which ones count,
 * because removed cards have reported theirs too.
 */
export function useDelta(cardIds: readonly number[]): { delta: Delta; setImpact: SetImpact } {
  const [impacts, setImpacts] = useState<Record<number, KnownImpact>>({});
  return {
    delta: sumOf(cardIds.map((id) => impacts[id])),
    setImpact: ({ id, impact }) => setImpacts((before) => ({ ...before, [id]: impact })),
  };
}
