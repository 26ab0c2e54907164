import type { Card, CraftingPlan, CraftingSlot, PackContents, Sticker } from '@service/records';
import type { Input } from '../../core/Input';
import { notFound, refuse } from '../../core/Refusal';
import { part } from '../../world/parts';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';

/** Crafts at a time, apart from bought places. */
const FREE_PLACES = 6;

export const SLOT_TYPES = [{ id: 1, nuvcoinCost: 250 }];

/** The app reckons by its own clock. */
const CLOCK_DIFFERENCE = 15;

interface Workshop {
  slots: CraftingSlot[];
  boughtPlaces: number;
}

const workshops = part(() => new Map<number, Workshop>());
const prizeDraws = part((world) => world.random('crafted prizes'));

function workshopOf(world: World, userId: number): Workshop {
  const known = workshops(world).get(userId) ?? { slots: [], boughtPlaces: 0 };
  workshops(world).set(userId, known);
  return known;
}

/** Running crafts, and those that wait to be opened. */
export const slotsOf = (world: World, userId: number): readonly CraftingSlot[] =>
  workshopOf(world, userId).slots;

/** The chosen items of every requirement; refuses when something is missing or not the user's to give. */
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
      : refuse(`This craft needs ${count} free items for "${name}".`);
  });
}

/** A craft bears the number of its place, as the one did that was opened there before. */
const firstFreePlace = (slots: readonly CraftingSlot[], place = 1): number =>
  slots.some(({ id }) => id === place) ? firstFreePlace(slots, place + 1) : place;

/** All or nothing: the items are gone, and the craft runs from now on. */
export function craft(world: World, userId: number, plan: CraftingPlan, body: Input) {
  const { items, funds, clock } = world;
  const workshop = workshopOf(world, userId);
  if (body.number('silvercoins') !== plan.silvercoinCost) refuse('The price of this craft has changed.');
  const used = chosenItems(world, userId, plan, body.records('requirements'));
  if (workshop.slots.length >= FREE_PLACES + workshop.boughtPlaces) {
    refuse('Your crafting slots are full. Open a craft first.');
  }
  funds.change(userId, { silvercoins: -plan.silvercoinCost }, 'Bought craft', plan.name);
  for (const item of used) {
    if ('cardTemplateId' in item) items.cards.remove(item);
    else items.stickers.remove(item);
  }
  const slot: CraftingSlot = {
    id: firstFreePlace(workshop.slots),
    start: clock.date(),
    end: clock.date(plan.duration * 1000),
    plan,
    slotType: workshop.slots.length >= FREE_PLACES ? SLOT_TYPES[0] : undefined,
  };
  workshop.slots.push(slot);
  advanceQuests(world, userId, 'craft');
  return slot;
}

/** The price of not waiting for the rest. */
function skipCost({ plan }: CraftingSlot, secondsLeft: number) {
  return Math.max(0, Math.ceil((secondsLeft / plan.duration) * plan.craftingcoinInstantCost));
}

/** Gives the prize. Without an offered price only a craft whose time has passed can be opened. */
export function openSlot(
  world: World,
  userId: number,
  slotId: number,
  offered: number | undefined,
): PackContents {
  const { items, funds, clock, catalogue } = world;
  const workshop = workshopOf(world, userId);
  const slot =
    workshop.slots.find(({ id }) => id === slotId) ?? notFound('You’ve already opened this craft.');
  const secondsLeft = Math.max(0, Math.floor((Date.parse(slot.end) - clock.now()) / 1000));
  if (offered === undefined && secondsLeft > 0) refuse('This craft is not finished yet.');
  const price = offered ?? 0;
  const isFair =
    price >= skipCost(slot, secondsLeft - CLOCK_DIFFERENCE) &&
    price <= skipCost(slot, secondsLeft + CLOCK_DIFFERENCE);
  if (!isFair) refuse('The price has changed. Please try again.');

  const possible = slot.plan.prizes
    .flatMap(({ entityTemplateIds }) => entityTemplateIds.map(catalogue.cardTemplate))
    .filter(items.canMint);
  if (possible.length === 0) refuse('Every card of this edition has been minted.');
  funds.change(userId, { craftingcoins: -price }, 'Bought boost', slot.plan.name);
  workshop.slots = workshop.slots.filter((one) => one !== slot);
  const { id } = prizeDraws(world).pick(possible);
  const isNewCardTemplate = items.cards.copies(userId, id).length === 0;
  const card = items.whole(items.mintCard(id, userId, 'craft'), userId);
  return { cards: [{ ...card, isNewCardTemplate }], stickers: [] };
}

export function buyPlace(world: World, userId: number, slotTypeId: number, offered: number | undefined) {
  const type = SLOT_TYPES.find(({ id }) => id === slotTypeId) ?? notFound('There is no such slot.');
  if (offered !== type.nuvcoinCost) refuse('The price of this slot has changed.');
  world.funds.change(userId, { deruduvi: -type.nuvcoinCost }, 'Bought crafting slot');
  workshopOf(world, userId).boughtPlaces += 1;
}
