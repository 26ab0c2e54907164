/*
 * Builds one sample alert for each alert type and fills the demo user's history with them. Each
 * entry in the table is a function of the world and a user id, so data is made only when an alert
 * is about to be added, and trades can name real users. The exported list keeps the table's order,
 * which also sets the order in time of the seeded alerts.
 */
import type { AlertType } from '../world/alerts';
import { DEMO, RIVAL } from '../world/seedUsers';
import { HOUR } from '../world/time';
import type { World } from '../world/World';

interface Example {
  data: Record<string, unknown>;
  message?: string;
}

/**
 * `more` is spread last, so it can add fields such as `counterPrice` and would also replace
 * `price` if it had that key.
 */
const sale =
  (price: number, more: object = {}) =>
  (): Example => ({
    data: { itemName: 'frostel | Tier 2 Epic', price, ...more },
  });

const item = (more: object) => (): Example => ({ data: { itemName: 'Halcyon Sticker', ...more } });

/** With `isReceived`, the other user made the offer. */
const trade =
  (isReceived: boolean) =>
  ({ users }: World, userId: number): Example => {
    // Picks the first user who isn't `userId`. If there is none, that side of the trade has no id
    // or username.
    const other = users.all().find(({ id }) => id !== userId);
    const sides = [users.byId(userId), other].map((user, index) => ({
      id: user?.id,
      username: user?.username,
      tradeBalance: 0,
      balanceReceived: 0,
      entities: [{ name: index === 0 ? 'lumiq | Roles' : 'Kestrel | Team Tier' }],
      entitiesReceived: [{ name: index === 0 ? 'Kestrel | Team Tier' : 'lumiq | Roles' }],
    }));
    // Items are assigned before the sides swap, so the user gives 'lumiq | Roles' in both
    // directions. Only who is `user1`, the one who offers, changes.
    const [user1, user2] = isReceived ? sides.reverse() : sides;
    return { data: { user1, user2 } };
  };

const endedTrade = (message: string) => (): Example => ({
  data: { byUser: { username: RIVAL.username } },
  message: `${RIVAL.username} ${message}`,
});

/** The demo user has these alerts from the start, and the development page can send them. */
const EXAMPLES: Record<AlertType, (world: World, userId: number) => Example> = {
  'ut-challenge': () => ({ data: { byUser: { username: RIVAL.username } } }),
  'card-level-upgraded': () => ({ data: { itemName: 'frostel | Tier 2 Epic', level: 2 } }),
  achievement: () => ({ data: { title: 'Open 3 packs' } }),
  'eth-card-created': () => ({ data: { type: 'card', itemName: 'Severin | Tier 3 Legendary' } }),
  'market-bought': sale(4.5),
  'market-listed': sale(12),
  'market-sold': sale(8.25),
  'market-offer-accepted': sale(7),
  'market-offer-declined': sale(3),
  'market-offer-created': sale(10, { counterPrice: 8.5 }),
  'pack-purchased': () => ({ data: { packTemplate: { name: 'Season 2022 Pack' }, amount: 2 } }),
  'pack-opened': () => ({
    data: { packTemplate: { name: 'Season 2022 Pack' }, items: ['wrenn | Common', 'Wayang | Uncommon'] },
  }),
  'trade-offered': trade(false),
  'trade-received': trade(true),
  'trade-accepted': trade(false),
  'trade-declined': endedTrade('declined your trade offer.'),
  'trade-cancelled': endedTrade('withdrew the trade offer.'),
  'trade-gift': item({ sentBy: { name: RIVAL.username } }),
  'trade-gift-sent': item({ toUser: { name: RIVAL.username } }),
  'eth-card-trade-enabled': () => ({ data: {} }),
  'eth-card-trade-disabled': () => ({ data: {} }),
  'ut-new-core-badge': () => ({ data: { circuit: { badge: '/art/rank/1.png', stage: 'Bronze' } } }),
};

export const ALERT_EXAMPLES = Object.entries(EXAMPLES) as [AlertType, (typeof EXAMPLES)[AlertType]][];

/** How often the demo user has received each example alert: enough for several pages. */
const REPEATS = 3;

export function seedAlerts(world: World) {
  const { users, alerts, clock } = world;
  const demo = users.byEmail(DEMO.email);
  if (!demo) return;
  const examples = Array.from({ length: REPEATS }, () => ALERT_EXAMPLES).flat();
  examples.forEach(([type, example], index) => {
    const { data, message } = example(world, demo.id);
    // Later examples get a shorter time: with 22 types and 3 repeats, the first is 66 * 5 = 330
    // hours ago and the last 5 hours ago.
    clock.ago((examples.length - index) * 5 * HOUR, () => void alerts.add(demo.id, type, data, message));
  });
  // The first seven alerts in the list stay unseen, so the demo user starts with a count above
  // zero.
  const seen = alerts.of(demo.id).slice(7);
  alerts.markSeen(
    demo.id,
    seen.map(({ id }) => id),
  );
}
