/*
 * Joins five groups into one table; if two groups shared a name, the later scenario would win.
 */
import { cardOrders } from './cards';
import { gameOrders } from './game';
import { marketOrders } from './market';
import type { Scenarios } from './scenario';
import { shopOrders } from './shop';
import { userOrders } from './users';

export const scenarios: Scenarios = {
  ...cardOrders,
  ...gameOrders,
  ...marketOrders,
  ...shopOrders,
  ...userOrders,
};
