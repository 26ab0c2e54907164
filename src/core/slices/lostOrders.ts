import { keptRecord } from '@/platform/keptRecord';
import { DAY } from '@/platform/time';

/** What nobody knows the outcome of. */
export interface LostOrder<Note = unknown> {
  /** What there was before it, and what was ordered: whatever it takes to find it again. */
  note: Note;
  /** When it began, before its note was taken, in milliseconds since 1970. */
  at: number;
  /** Until then the service may still carry it out. */
  openUntil: number;
  /** What it costs: 'deruduvi 100.00'. */
  price?: string;
}

/** Whose order it is, and what is ordered. */
export type OrderName = `${number}: ${string}`;

const kept = keptRecord<Record<OrderName, LostOrder>>('orders', {});

/** What couldn't be found out for a day never will be. The phone's clock may have been ahead then. */
const isFindable = ({ at }: LostOrder) => Math.abs(Date.now() - at) < DAY;

const isSame = (one: LostOrder, other: LostOrder | undefined) => one.at === other?.at;

/** The orders that are under way or whose answers were lost. They outlive a restart and signing out. */
export const lostOrders = {
  async find<Note>(name: OrderName): Promise<LostOrder<Note> | undefined> {
    const order = (await kept.read())[name];
    // What was kept under a name is what is looked for under it.
    return order && isFindable(order) ? (order as LostOrder<Note>) : undefined;
  },

  /** What was noted of all orders whose names begin so. */
  async notesOf<Note>(start: OrderName): Promise<Note[]> {
    const found = Object.entries(await kept.read()).filter(
      ([name, order]) => name.startsWith(start) && isFindable(order),
    );
    return found.map(([, { note }]) => note as Note);
  },

  async keep<Note>(name: OrderName, order: LostOrder<Note>): Promise<LostOrder<Note>> {
    await kept.change((all) => {
      const others = Object.entries(all).filter(([, one]) => isFindable(one));
      return { ...Object.fromEntries(others), [name]: order };
    });
    return order;
  },

  /** Changes what is kept of it, unless somebody has told its outcome meanwhile. */
  renew: (name: OrderName, order: LostOrder): Promise<void> =>
    kept.change((all) => (isSame(order, all[name]) ? { ...all, [name]: order } : all)),

  /**
   * Ends the order's story, and tells whether it was still open: whoever takes it out tells the user. What may have
   * been paid for it stays known to `hasTwin`.
   */
  async take(name: OrderName, order: LostOrder, mayBePaid: boolean): Promise<boolean> {
    let isOpen = false;
    await kept.change((all) => {
      const { [name]: found, ...others } = all;
      isOpen = isSame(order, found);
      if (!isOpen) return all;
      const { at, price } = order;
      return mayBePaid && price
        ? { ...others, [`${name} for ${price}`]: { note: undefined, at, openUntil: Date.now(), price } }
        : others;
    });
    return isOpen;
  },

  /** Whether another order of the same price may have been carried out since this one began. */
  async hasTwin(name: OrderName, { at, price }: Pick<LostOrder, 'at' | 'price'>): Promise<boolean> {
    return Object.entries(await kept.read()).some(
      ([other, one]) => other !== name && one.price === price && one.openUntil >= at,
    );
  },
};
