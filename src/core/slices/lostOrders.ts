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

/** What may have been paid for an order, or still may be. */
interface KeptPayment extends Pick<LostOrder, 'note' | 'price'> {
  name: OrderName;
  /** When at the latest. */
  until: number;
}

type Orders = Record<OrderName, LostOrder>;

interface Kept extends Orders {
  /** For the orders that have ended. Earlier versions of the app kept them as orders too. */
  payments?: KeptPayment[];
}

const kept = keptRecord<Kept>('orders', {});

const isWithinADay = (moment: number) => Math.abs(Date.now() - moment) < DAY;

/** What couldn't be found out for a day never will be. The phone's clock may have been ahead then. */
const isFindable = ({ at }: LostOrder) => isWithinADay(at);

const isSame = (one: LostOrder, other: LostOrder | undefined) => one.at === other?.at;

/** Those for open orders as well. */
async function readPayments(): Promise<KeptPayment[]> {
  const { payments = [], ...orders } = await kept.read();
  const open = Object.entries(orders).map(([name, { note, price, openUntil }]) => ({
    name: name as OrderName,
    note,
    price,
    until: openUntil,
  }));
  return [...open, ...payments];
}

/** The orders that are under way or whose answers were lost. They outlive a restart and signing out. */
export const lostOrders = {
  async find<Note>(name: OrderName): Promise<LostOrder<Note> | undefined> {
    const order = (await kept.read())[name];
    // What was kept under a name is what is looked for under it.
    return order && isFindable(order) ? (order as LostOrder<Note>) : undefined;
  },

  /** What was noted of all orders whose names begin so. */
  async notesOf<Note>(start: OrderName): Promise<Note[]> {
    const { payments, ...orders } = await kept.read();
    const found = Object.entries(orders).filter(
      ([name, order]) => name.startsWith(start) && isFindable(order),
    );
    return found.map(([, { note }]) => note as Note);
  },

  async keep<Note>(name: OrderName, order: LostOrder<Note>): Promise<LostOrder<Note>> {
    await kept.change(({ payments = [], ...orders }) => {
      const others = Object.entries(orders).filter(([, one]) => isFindable(one));
      const all: Orders = { ...Object.fromEntries(others), [name]: order };
      return { ...all, payments: payments.filter(({ until }) => isWithinADay(until)) };
    });
    return order;
  },

  /** Changes what is kept of it, unless somebody has told its outcome meanwhile. */
  renew: (name: OrderName, order: LostOrder): Promise<void> =>
    kept.change((all) => (isSame(order, all[name]) ? { ...all, [name]: order } : all)),

  /**
   * Ends the order's story, and tells whether it was still open: whoever takes it out tells the user. What may have
   * been paid for it stays known.
   */
  async take(name: OrderName, order: LostOrder, mayBePaid: boolean): Promise<boolean> {
    let isOpen = false;
    await kept.change((all) => {
      const { [name]: found, payments = [], ...others } = all;
      isOpen = isSame(order, found);
      if (!isOpen) return all;
      const { note, price } = order;
      const payment = { name, note, price, until: Date.now() };
      return { ...others, payments: mayBePaid && price ? [...payments, payment] : payments };
    });
    return isOpen;
  },

  /** Whether another order of the same price may have been carried out since this one began. */
  async hasTwin(name: OrderName, { at, price }: Pick<LostOrder, 'at' | 'price'>): Promise<boolean> {
    return (await readPayments()).some((one) => one.name !== name && one.price === price && one.until >= at);
  },

  /** Whether an order whose name begins so, and with this note, may have been paid since then or still may be. */
  async mayBePaid(start: OrderName, note: string, since: number): Promise<boolean> {
    return (await readPayments()).some(
      (one) => one.name.startsWith(start) && one.note === note && one.until >= since,
    );
  },
};
