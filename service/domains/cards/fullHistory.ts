import type { Card, CardHistoryEntry } from '@service/records';
import { RIVAL } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import { endTokenStep, TOKEN_STEPS } from './tokens';

/** The history includes a trade, a gift and sales, but in the end, the card belongs to the same user as before. */
export function addFullHistory(world: World, card: Card) {
  const { clock, items, users } = world;
  const { userId: ownerId = 0 } = card;
  const otherId = users.byEmail(RIVAL.email)?.id ?? ownerId;
  const note = (entry: Pick<CardHistoryEntry, 'type' | 'value'>) => () => items.note(card, entry);
  const give = (userId: number, type: string, value?: number, costType?: string) => () =>
    items.give(card, userId, { type, value, costType });

  card.history = [];
  const steps = [
    // The mint and buy-back entries have no receiver, but `note` would add the owner as one.
    () => void card.history.push({ type: 'mint', created: clock.date() }),
    note({ type: 'pack' }),
    note({ type: 'level-upgrade', value: 2 }),
    give(otherId, 'trade'),
    give(ownerId, 'market', 1250, 'deruduvi'),
    give(otherId, 'gift'),
    give(ownerId, 'market', 11.5, 'usd'),
    () => void card.history.push({ type: 'buy-back', created: clock.date() }),
    note({ type: 'map' }),
    note({ type: 'qr' }),
    () => endTokenStep(world, card, TOKEN_STEPS.create),
    note({ type: 'eth-card-created' }),
    () => endTokenStep(world, card, TOKEN_STEPS['enable-trading']),
    () => endTokenStep(world, card, TOKEN_STEPS['disable-trading']),
    note({ type: 'imx-locked' }),
    note({ type: 'imx-unlocked' }),
  ];
  steps.forEach((step, index) => {
    clock.ago((steps.length - index) * 9 * DAY, step);
  });
}
