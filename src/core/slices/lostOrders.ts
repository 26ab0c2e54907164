import { storage } from '@/platform/storage';
import { DAY, MINUTE } from '@/platform/time';

/** Whoever orders the same after that long wants it once more. */
const SAME_WISH = 10 * MINUTE;

/** What couldn't be found out for so long never will be, and holds up nobody any more. */
const FINDABLE = DAY;

/** What nobody knows the outcome of. */
export interface LostOrder<Note> {
  /** What there was before it, and what was ordered: whatever it takes to find it again. */
  note: Note;
  /** Milliseconds since 1970. */
  at: number;
}

const keyOf = (name: string) => `order:${name}`;

/**
 * The orders that are under way or whose answers were lost, by name. They outlive a restart, and signing out
 * forgets them.
 */
export const lostOrders = {
  async find<Note>(name: string, { isRepeatable = false } = {}): Promise<LostOrder<Note> | undefined> {
    const kept = await storage.getItem(keyOf(name));
    const order: LostOrder<Note> | undefined = kept ? JSON.parse(kept) : undefined;
    if (!order) return undefined;
    // The phone's clock may have been ahead then.
    const age = Math.abs(Date.now() - order.at);
    return age > (isRepeatable ? SAME_WISH : FINDABLE) ? undefined : order;
  },
  keep: (name: string, note: unknown) =>
    storage.setItem(keyOf(name), JSON.stringify({ note, at: Date.now() })),
  forget: (name: string) => storage.removeItem(keyOf(name)),
};
