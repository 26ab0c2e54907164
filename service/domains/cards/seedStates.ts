import type { Card } from '@/data/records';
import { DEMO } from '../../world/seedUsers';
import { HOUR } from '../../world/time';
import type { World } from '../../world/World';
import { rosterBook } from '../rosters/book';
import { beginUpgrade } from './levels';
import { beginRedemption } from './redemption';
import { beginTokenStep, TOKEN_STEPS } from './tokens';

/** Long enough to be found; the development page ends a step at once. */
const LONG = 12 * HOUR;

/** The demonstration user has cards of every level, and one in every state that a card can be in. */
export function seedStates(world: World) {
  const { items, users, catalogue } = world;
  const demo = users.byEmail(DEMO.email);
  if (!demo) return;
  const free = items.cards
    .of(demo.id)
    .filter(({ cardTemplateId, status }) => {
      const { categoryId, season, level } = catalogue.cardTemplate(cardTemplateId);
      return status === 'available' && categoryId === 1 && season.id === '2022' && level;
    })
    // Not the best ones: those play in the rosters.
    .sort((one, other) => (one.rating ?? 0) - (other.rating ?? 0));
  const next = (change: (card: Card) => void) => {
    const card = free.shift();
    if (card) change(card);
  };

  for (const level of [2, 2, 3, 3, 4, 5]) {
    next((card) => {
      card.level = level;
      card.levelBonus = catalogue.cardTemplate(card.cardTemplateId).level?.bonuses[String(level)] ?? 0;
    });
  }
  const withToken = (change: (card: Card) => void) =>
    next((card) => {
      card.ethStatus = 'created';
      change(card);
    });
  next((card) => beginUpgrade(world, card, LONG));
  next((card) => beginTokenStep(world, card, TOKEN_STEPS.create, LONG));
  withToken(() => {});
  withToken((card) => beginTokenStep(world, card, TOKEN_STEPS['enable-trading'], LONG));
  withToken((card) => beginTokenStep(world, card, TOKEN_STEPS['disable-trading'], LONG));
  withToken((card) => {
    card.status = 'eth_locked';
  });

  const playing = [...rosterBook(world).values()].filter(({ userId }) => userId === demo.id).at(-1);
  const [{ card } = { card: undefined }] = playing?.slots ?? [];
  if (card) beginUpgrade(world, card, LONG);

  const toRedeem = items.cards
    .of(demo.id)
    .filter(({ cardTemplateId }) => catalogue.cardTemplate(cardTemplateId).insert?.isRedeemable);
  const [redeeming] = toRedeem.length > 1 ? toRedeem : [];
  if (redeeming) beginRedemption(world, redeeming, LONG);
}
