/*
 * Takes a card out of the game in exchange for what it stands for. The checks in `redeem` come
 * before any change, so a refused card keeps its status. After that the card is 'redeeming' until
 * the clock removes it.
 */
import type { Card } from '@service/records';
import type { Input } from '../../core/Input';
import { refuse } from '../../core/Refusal';
import type { World } from '../../world/World';

const REDEMPTION_TIME = 10_000;

const ADDRESS_FIELDS = ['name', 'email', 'address', 'city', 'country', 'postalcode'];

export function beginRedemption({ catalogue, clock, items }: World, card: Card, time = REDEMPTION_TIME) {
  // Set at once rather than at the end: `redeem` accepts only 'available' cards, so the same card
  // can't be redeemed twice during the wait.
  card.status = 'redeeming';
  clock.later(`Redemption of ${catalogue.cardTemplate(card.cardTemplateId).title}`, time, () =>
    items.cards.remove(card),
  );
}

/** `address` is required only for items that are shipped. */
export function redeem(world: World, card: Card, address: Input) {
  const { insert, properties } = world.catalogue.cardTemplate(card.cardTemplateId);
  if (!insert?.isRedeemable) refuse('This card can’t be redeemed.');
  if (card.status !== 'available') refuse('This card is in use.');
  if (properties.external_item && ADDRESS_FIELDS.some((name) => address.text(name).trim() === '')) {
    refuse('Please enter your full address.');
  }
  beginRedemption(world, card);
}
