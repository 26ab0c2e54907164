import { type Alerts, createAlerts } from './alerts';
import { type Catalogue, createCatalogue } from './catalogue/createCatalogue';
import { type Clock, createClock } from './clock';
import { createFunds, type FundsBook } from './funds';
import { createInitialItems } from './initialItems';
import { createItems, type Items } from './items';
import { createLive, type Live } from './live';
import type { Outbox } from './outbox';
import { createRandom, type Random } from './random';
import { seedUsers } from './seedUsers';
import { createUsers, type Users } from './users';

/** All data of the service, in memory. A domain adds its own data with `domainState`. */
export interface World {
  seed: string;
  /** Whether the second user, `rival`, acts on its own. */
  isRivalActive: boolean;
  clock: Clock;
  /** A source of random values for one purpose. The same seed and name always give the same values. */
  random(name: string): Random;
  /** Returns the next id for this kind of record, starting at 1. */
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
  /** Worlds with the same seed start with the same data, apart from dates. */
  seed: string;
  /** Returns the time in milliseconds since 1970. */
  now: () => number;
  /** Whether the second user, `rival`, acts on its own. Off by default, since it would disturb tests. */
  isRivalActive?: boolean;
}

export function createWorld({ seed, now, isRivalActive = false }: WorldOptions): World {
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
    isRivalActive,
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
    items: createItems({
      catalogue,
      users,
      clock,
      initialItems: createInitialItems({ seed, random, users, catalogue }),
    }),
    alerts: createAlerts(live, date),
    outbox: { mails: [], pushes: [] },
  };
}
