import { useState } from 'react';

/** What changes in the scores of the signed-in user and of the other one. */
export interface Impact {
  yours: number;
  theirs: number;
}

/** Absent until it is known; `unknown` when it couldn't be loaded. */
type KnownImpact = Impact | 'unknown' | undefined;

export type SetImpact = (report: { id: number; impact: KnownImpact }) => void;

export interface Delta extends Impact {
  /** Some cards have yet to tell, or couldn't be asked. */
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

/** Adds up what the cards of a trade report, and only of those that are in it. */
export function useDelta(cardIds: readonly number[]): { delta: Delta; setImpact: SetImpact } {
  const [impacts, setImpacts] = useState<Record<number, KnownImpact>>({});
  return {
    delta: sumOf(cardIds.map((id) => impacts[id])),
    setImpact: ({ id, impact }) => setImpacts((before) => ({ ...before, [id]: impact })),
  };
}
