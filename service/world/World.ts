import { type Alerts, createAlerts } from './alerts';
import { type Catalogue, createCatalogue } from './catalogue/createCatalogue';
import { type Clock, createClock } from './clock';
import { firstItems } from './firstItems';
import { createFunds, type FundsBook } from './funds';
import { createItems, type Items } from './items';
import { createLive, type Live } from './live';
import type { Outbox } from './outbox';
import { createRandom, type Random } from './random';
import { seedUsers } from './seedUsers';
import { createUsers, type Users } from './users';

/** Everything that the service knows. Domains keep their own share with `part`. */
export interface World {
  seed: string;
  /** The second player acts unasked. */
  isLively: boolean;
  clock: Clock;
  /** Random values for one purpose: always the same row for the same seed and name. */
  random(name: string): Random;
  /** The next number, from 1, of a kind of record. */
  nextId(kind: string): number;
  users: Users;
  funds: FundsBook;
  catalogue: Catalogue;
  items: Items;
  alerts: Alerts;
  live: Live;
  outbox: Outbox;
}

export interface WorldOptions {
  /** The same seed gives the same world. */
  seed: string;
  /** Milliseconds since 1970. */
  now: () => number;
  /** The second player acts unasked. Off in tests. */
  isLively?: boolean;
}

export function createWorld({ seed, now, isLively = false }: WorldOptions): World {
  const clock = createClock(now);
  const live = createLive();
  const date = () => clock.date();
  const random = (name: string) => createRandom(`${seed} ${name}`);
  const ids = new Map<string, number>();

  const users = createUsers(random('users'), date);
  const funds = createFunds(live, date);
  const catalogue = createCatalogue(seed, clock.date);
  seedUsers({ users, funds, clock, random });
  return {
    seed,
    isLively,
    clock,
    random,
    users,
    catalogue,
    live,
    nextId(kind) {
      const id = (ids.get(kind) ?? 0) + 1;
      ids.set(kind, id);
      return id;
    },
    funds,
    items: createItems({ catalogue, users, clock, first: firstItems({ seed, random, users, catalogue }) }),
    alerts: createAlerts(live, date),
    outbox: { mails: [], pushes: [] },
  };
}
