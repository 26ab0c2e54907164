import { createStoredRecord } from '@/platform/storedRecord';
import { MAX_AGE } from './waitingTimes';

/*
 * The orders that are running or whose outcome is unknown. They survive a restart and a sign-out.
 *
 * Installed apps have saved records in this format, so an update must be able to read it: keep all names.
 */

export interface PendingOrder<Snapshot = unknown> {
  note: Snapshot;
  /** When the order began, before its snapshot was taken, in milliseconds since 1970. Tells two orders apart. */
  at: number;
  /** Time until which the service may still process the order, in milliseconds since 1970. */
  openUntil: number;
  /** Currency and amount: 'usd 4.50'. */
  price?: string;
}

/** The id of the user and the name of the order: '7: pack 12'. */
export type OrderKey = `${number}: ${string}`;

/**
 * A payment that an order has made, or may have made. Other orders of the same price could mistake it for their own.
 */
interface Payment extends Pick<PendingOrder, 'note' | 'price'> {
  name: OrderKey;
  /** The latest time at which the payment may have been made. */
  until: number;
}

type Orders = Record<OrderKey, PendingOrder>;

interface Saved extends Orders {
  /** Payments of orders that have ended. Absent if an older version of the app saved the record. */
  payments?: Payment[];
}

const saved = createStoredRecord<Saved>('orders', {});

/** Also accepts a moment in the future: the phone's clock may have been ahead when it was saved. */
const isRecent = (moment: number) => Math.abs(Date.now() - moment) < MAX_AGE;

const isSame = (one: PendingOrder, other: PendingOrder | undefined) => one.at === other?.at;

async function readPayments(): Promise<Payment[]> {
  const { payments = [], ...orders } = await saved.read();
  const pending = Object.entries(orders).map(([name, { note, price, openUntil }]) => ({
    name: name as OrderKey,
    note,
    price,
    until: openUntil,
  }));
  return [...pending, ...payments];
}

export const pendingOrders = {
  async find<Snapshot>(key: OrderKey): Promise<PendingOrder<Snapshot> | undefined> {
    const order = (await saved.read())[key];
    // Orders with the same name have the same type of snapshot.
    return order && isRecent(order.at) ? (order as PendingOrder<Snapshot>) : undefined;
  },

  async has(key: OrderKey, order: PendingOrder): Promise<boolean> {
    return isSame(order, await pendingOrders.find(key));
  },

  async snapshotsOf<Snapshot>(start: OrderKey): Promise<Snapshot[]> {
    const { payments, ...orders } = await saved.read();
    const found = Object.entries(orders).filter(
      ([key, order]) => key.startsWith(start) && isRecent(order.at),
    );
    return found.map(([, { note }]) => note as Snapshot);
  },

  async save<Snapshot>(key: OrderKey, order: PendingOrder<Snapshot>): Promise<PendingOrder<Snapshot>> {
    await saved.change(({ payments = [], ...orders }) => {
      const others = Object.entries(orders).filter(([, one]) => isRecent(one.at));
      const all: Orders = { ...Object.fromEntries(others), [key]: order };
      return { ...all, payments: payments.filter(({ until }) => isRecent(until)) };
    });
    return order;
  },

  /** Does nothing if the order has been removed in the meantime. */
  update: (key: OrderKey, order: PendingOrder): Promise<void> =>
    saved.change((all) => (isSame(order, all[key]) ? { ...all, [key]: order } : all)),

  /**
   * Returns whether the order was still saved. If it may have been paid, keeps its payment, so that later checks don't
   * take it for another order's.
   */
  async remove(key: OrderKey, order: PendingOrder, mayBePaid: boolean): Promise<boolean> {
    let wasThere = false;
    await saved.change((all) => {
      const { [key]: found, payments = [], ...others } = all;
      wasThere = isSame(order, found);
      if (!wasThere) return all;
      const { note, price } = order;
      const payment = { name: key, note, price, until: Date.now() };
      return { ...others, payments: mayBePaid && price ? [...payments, payment] : payments };
    });
    return wasThere;
  },

  /** Whether another order of the same price may have been paid since this one began. */
  async hasTwin(key: OrderKey, { at, price }: Pick<PendingOrder, 'at' | 'price'>): Promise<boolean> {
    return (await readPayments()).some((one) => one.name !== key && one.price === price && one.until >= at);
  },

  async mayBePaid(start: OrderKey, snapshot: string, since: number): Promise<boolean> {
    return (await readPayments()).some(
      (one) => one.name.startsWith(start) && one.note === snapshot && one.until >= since,
    );
  },
};
