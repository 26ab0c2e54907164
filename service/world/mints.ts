import { refuse } from '../core/Refusal';
import type { Random } from './random';

/**
 * An unlimited edition counts as this large when a mint number is picked. If the number is taken, the item gets
 * the next free one, which may be higher.
 */
const UNLIMITED = 10_000;

const BATCHES = ['A', 'B', 'C', 'D', 'E'];

/** Mint numbers that are already in use, by template id. They are stored as positions in the edition, from 0. */
export type TakenMints = ReadonlyMap<number, ReadonlySet<number>>;

/**
 * Gives every item of a template a different mint number: a batch letter and a number, such as "A57". Batch A and low
 * numbers are the best.
 */
export function createMints(random: Random, takenBefore: TakenMints) {
  /** Mint numbers in use, for the templates that have got new items. For the others, see `takenBefore`. */
  const taken = new Map<number, Set<number>>();

  return {
    taken,

    count: (templateId: number) => (taken.get(templateId) ?? takenBefore.get(templateId))?.size ?? 0,

    /** `edition` is the size of the edition; 0 means unlimited. */
    next(templateId: number, edition: number) {
      const size = edition || UNLIMITED;
      const places = taken.get(templateId) ?? new Set(takenBefore.get(templateId));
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
        /** 1 for the best mint number, and less for all others. */
        quality: Math.max(0, 1 - place / size),
      };
    },
  };
}
