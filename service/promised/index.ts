import { account } from './account';
import { alerts } from './alerts';
import { collections } from './collections';
import { crafting } from './crafting';
import { game } from './game';
import { home } from './home';
import { items } from './items';
import { market } from './market';
import type { PromisedCall, Shape } from './Promises';
import { packs } from './packs';
import { profiles } from './profiles';
import { records as shared } from './records';
import { rosters } from './rosters';
import { session } from './session';
import { store } from './store';
import { trades } from './trades';

export const records = {
  ...shared.records,
  ...account.records,
  ...alerts.records,
  ...collections.records,
  ...crafting.records,
  ...game.records,
  ...home.records,
  ...items.records,
  ...market.records,
  ...profiles.records,
  ...rosters.records,
  ...session.records,
  ...store.records,
  ...trades.records,
};

export const calls: Readonly<Record<string, PromisedCall>> = {
  ...account.calls,
  ...alerts.calls,
  ...collections.calls,
  ...crafting.calls,
  ...game.calls,
  ...home.calls,
  ...items.calls,
  ...market.calls,
  ...packs.calls,
  ...profiles.calls,
  ...rosters.calls,
  ...session.calls,
  ...store.calls,
  ...trades.calls,
};

export const events: Readonly<Record<string, Shape>> = alerts.events;
export const alertData: Readonly<Record<string, Shape>> = alerts.alertData;
