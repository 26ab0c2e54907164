import type { Card, CraftingPlan, CraftingSlot, PackContents, Sticker } from '@service/records';
import type { Input } from '../../core/Input';
import { notFound, refuse } from '../../core/Refusal';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';

/** Number of crafts that a user can have at once without buying slots. */
const FREE_SLOTS = 6;

export const SLOT_TYPES = [{ id: 1, nuvcoinCost: 250 }];

/** The app calculates the price of opening a craft early with its own clock, which may be off by this many seconds. */
const MAX_CLOCK_DIFFERENCE = 15;

interface Workshop {
  slots: CraftingSlot[];
  boughtSlots: number;
}

const workshops = domainState(() => new Map<number, Workshop>());
const prizeDraws = domainState((world) => world.random('crafted prizes'));

function workshopOf(world: World, userId: number): Workshop {
  const known = workshops(world).get(userId) ?? { slots: [], boughtSlots: 0 };
  workshops(world).set(userId, known);
  return known;
}

/** The user's crafts, both running ones and those that are ready to open. */
export const slotsOf = (world: World, userId: number): readonly CraftingSlot[] =>
  workshopOf(world, userId).slots;

function chosenItems(world: World, userId: number, plan: CraftingPlan, chosen: readonly Input[]) {
  const { cards, stickers } = world.items;
  return plan.requirements.flatMap(({ id, name, count, entityType, entityTemplateIds }) => {
    const ids = new Set(chosen.find((one) => one.number('requirementId') === id)?.ids('entityIds'));
    const items = [...ids].flatMap((itemId): (Card | Sticker)[] => {
      const item = entityType === 'card' ? cards.find(itemId) : stickers.find(itemId);
      if (item?.userId !== userId || item.status !== 'available') return [];
      const templateId = 'cardTemplateId' in item ? item.cardTemplateId : item.stickerTemplateId;
      return entityTemplateIds.includes(templateId) ? [item] : [];
    });
    return items.length === count && ids.size === count
      ? items
      : refuse(`This craft needs ${count} available items for "${name}".`);
  });
}

/** Slot ids are reused: a new craft gets the lowest one that is free. */
const firstFreeSlotId = (slots: readonly CraftingSlot[], slotId = 1): number =>
  slots.some(({ id }) => id === slotId) ? firstFreeSlotId(slots, slotId + 1) : slotId;

/** Starts a craft and uses up its items, or refuses and changes nothing. */
export function craft(world: World, userId: number, plan: CraftingPlan, body: Input) {
  const { items, funds, clock } = world;
  const workshop = workshopOf(world, userId);
  if (body.number('silvercoins') !== plan.silvercoinCost) refuse('The price of this craft has changed.');
  const used = chosenItems(world, userId, plan, body.records('requirements'));
  if (workshop.slots.length >= FREE_SLOTS + workshop.boughtSlots) {
    refuse('Your crafting slots are full. Open a craft first.');
  }
  funds.change(userId, { silvercoins: -plan.silvercoinCost }, 'Bought craft', plan.name);
  for (const item of used) {
    if ('cardTemplateId' in item) items.cards.remove(item);
    else items.stickers.remove(item);
  }
  const slot: CraftingSlot = {
    id: firstFreeSlotId(workshop.slots),
    start: clock.date(),
    end: clock.date(plan.duration * 1000),
    plan,
    slotType: workshop.slots.length >= FREE_SLOTS ? SLOT_TYPES[0] : undefined,
  };
  workshop.slots.push(slot);
  advanceQuests(world, userId, 'craft');
  return slot;
}

/** The price of opening a craft early, in crafting coins. */
function skipCost({ plan }: CraftingSlot, secondsLeft: number) {
  if (plan.duration === 0) return 0;
  return Math.max(0, Math.ceil((secondsLeft / plan.duration) * plan.craftingcoinInstantCost));
}

/**
 * `expectedPrice` is what the user agreed to pay for opening the craft early. Without it, the craft must have finished.
 */
export function openSlot(
  world: World,
  userId: number,
  slotId: number,
  expectedPrice: number | undefined,
): PackContents {
  const { items, funds, clock, catalogue } = world;
  const workshop = workshopOf(world, userId);
  const slot =
    workshop.slots.find(({ id }) => id === slotId) ?? notFound('You’ve already opened this craft.');
  const secondsLeft = Math.max(0, Math.floor((Date.parse(slot.end) - clock.now()) / 1000));
  if (expectedPrice === undefined && secondsLeft > 0) refuse('This craft isn’t finished yet.');
  const price = expectedPrice ?? 0;
  const isFair =
    price >= skipCost(slot, secondsLeft - MAX_CLOCK_DIFFERENCE) &&
    price <= skipCost(slot, secondsLeft + MAX_CLOCK_DIFFERENCE);
  if (!isFair) refuse('The price has changed. Please try again.');

  const possible = slot.plan.prizes
    .flatMap(({ entityTemplateIds }) => entityTemplateIds.map(catalogue.cardTemplate))
    .filter(items.canMint);
  if (possible.length === 0) refuse('Every card in this edition has been minted.');
  funds.change(userId, { craftingcoins: -price }, 'Bought boost', slot.plan.name);
  workshop.slots = workshop.slots.filter((one) => one !== slot);
  const { id } = prizeDraws(world).pick(possible);
  const isNewCardTemplate = items.cards.copies(userId, id).length === 0;
  const card = items.whole(items.mintCard(id, userId, 'craft'), userId);
  return { cards: [{ ...card, isNewCardTemplate }], stickers: [] };
}

export function buySlot(world: World, userId: number, slotTypeId: number, expectedPrice: number | undefined) {
  const type = SLOT_TYPES.find(({ id }) => id === slotTypeId) ?? notFound('This slot isn’t available.');
  if (expectedPrice !== type.nuvcoinCost) refuse('The price of this slot has changed.');
  world.funds.change(userId, { deruduvi: -type.nuvcoinCost }, 'Bought crafting slot');
  workshopOf(world, userId).boughtSlots += 1;
}
