import { refuse } from '../core/Refusal';
import type { Random } from './random';

/** What the numbers of an unlimited edition are drawn from. */
const UNLIMITED = 10_000;

const BATCHES = ['A', 'B', 'C', 'D', 'E'];

/** The places in each template's edition that are taken. */
export type Taken = ReadonlyMap<number, ReadonlySet<number>>;

/** Gives every item of an edition a mint of its own. The best are batch A and low numbers. */
export function createMints(random: Random, before: Taken) {
  /** Of the editions that have grown since. */
  const taken = new Map<number, Set<number>>();

  return {
    taken,

    /** How many of a template's edition exist. */
    count: (templateId: number) => (taken.get(templateId) ?? before.get(templateId))?.size ?? 0,

    next(templateId: number, edition: number) {
      const size = edition || UNLIMITED;
      const places = taken.get(templateId) ?? new Set(before.get(templateId));
      taken.set(templateId, places);
      if (edition > 0 && places.size >= size) refuse('Every item of this edition has been minted.');
      let place = random.whole(0, size - 1);
      const span = edition > 0 ? size : size + places.size + 1;
      while (places.has(place)) place = (place + 1) % span;
      places.add(place);
      const perBatch = Math.ceil(size / BATCHES.length);
      const batch = Math.min(BATCHES.length - 1, Math.floor(place / perBatch));
      return {
        mintBatch: BATCHES[batch] ?? 'E',
        mintNumber: place - batch * perBatch + 1,
        /** From 1, the very best, down to 0. */
        quality: Math.max(0, 1 - place / size),
      };
    },
  };
}
