/*
 * Prepares orders for packs, card levels, crafting and coins. Each scenario picks something
 * suitable from the service's world and throws if there is nothing. `count` then measures the
 * change in stock, level, balance or slots. Starting values are read before the press, and where
 * one order changes a number by more than 1, the change is divided by the size of one order.
 */
import { craftingPlans } from '@service/domains/crafting/plans';
import { SLOT_TYPES, slotsOf } from '@service/domains/crafting/workshop';
import { FUND_PRODUCTS } from '@service/domains/storeProducts';
import type { CraftingSlot } from '@service/records';
import type { AppAction } from '@/network/types';
import { MINUTE } from '@/platform/time';
import { upgradeCardLevel } from '@/screens/Collection/ConfirmUpgradeCard/upgradeCardLevel';
import { boostSlot } from '@/screens/Crafting/ConfirmBoostSlot/boostSlot';
import { buySlot } from '@/screens/Crafting/ConfirmBuySlot/buySlot';
import { craftPlanInstant } from '@/screens/Crafting/ConfirmCraftInstant/craftPlanInstant';
import { priceOf, purchaseFundProduct } from '@/screens/Funds/ConfirmBuyFundProduct/purchaseFundProduct';
import { buyPack } from '@/screens/Packs/ConfirmBuyPack/buyPack';
import { upgradeCardLevel as upgradeRosterCard } from '@/screens/Rosters/ConfirmUpgradeRosterCard/upgradeCardLevel';
import type { Prepare, Scenarios } from './scenario';

/**
 * This and `fundProduct` are undefined if their lists are empty. The scenarios check that
 * themselves, so only the tests that need them fail.
 */
const [slotType] = SLOT_TYPES;
const [fundProduct] = FUND_PRODUCTS;
const noop = () => undefined;
/** Acts as if the user had already closed the dialog. */
const close = () => false;

type LevelUp = (card: { id: number; level?: number }, price: number) => AppAction;

/** Buys level 2 of a card. */
const level =
  (levelUp: LevelUp): Prepare =>
  ({ connection: { world }, user }) => {
    // Costs in silvercoins, indexed by the level to reach; undefined for a template without such
    // costs.
    const levels = (id: number) => world.catalogue.cardTemplate(id).level?.costs.silvercoins;
    const card = world.items.cards
      .of(user.id)
      .find((one) => one.level === 1 && one.status === 'available' && levels(one.cardTemplateId));
    if (!card) throw new Error('No card');
    // A separate object that stays at level 1 when the service raises the card, so a second press
    // starts from the same level as the first.
    const shown = { id: card.id, level: 1 };
    return {
      path: 'cards/upgrade-level',
      press: () => levelUp(shown, levels(card.cardTemplateId)?.[2] ?? 0),
      // Level 1 gives 0, level 2 gives 1, and a repeated upgrade to level 3 would give 2.
      count: () => (card.level ?? 1) - 1,
      done: 'Card level upgrading',
    };
  };

export const shopOrders = {
  'buy packs': ({ connection: { world }, user }) => {
    const packTemplate = world.catalogue.packTemplates[0];
    if (!packTemplate) throw new Error('No pack');
    const owned = () => world.items.packs.copies(user.id, packTemplate.id).length;
    const before = owned();
    return {
      path: 'packs/buy',
      press: () => buyPack({ packTemplate, amount: 3 }),
      // With 3 packs per order, going from 4 owned packs to 7 gives 1, and to 10 gives 2.
      count: () => (owned() - before) / 3,
      done: 'Successfully bought packs',
    };
  },

  'level up card': level((card, price) =>
    upgradeCardLevel({
      card,
      cost: { costType: 'silvercoins', price },
      close: () => false,
    }),
  ),

  'level up roster card': level((card, price) =>
    upgradeRosterCard({ card, cost: { costType: 'silvercoins', price }, onSuccess: noop }),
  ),

  'buy crafting slot': ({ connection: { world }, user }) => {
    if (!slotType) throw new Error('No slot');
    const before = world.funds.of(user.id).deruduvi;
    return {
      path: `crafting/slot-types/${slotType.id}/buy`,
      press: () => buySlot({ slotType, onSuccess: noop }),
      // Measured by the balance, so a slot that is paid for twice gives 2.
      count: () => (before - world.funds.of(user.id).deruduvi) / slotType.nuvcoinCost,
      done: 'Successfully purchased slot',
    };
  },

  'start craft': ({ connection: { world }, user }) => {
    const [plan] = craftingPlans(world);
    const [requirement] = plan?.requirements ?? [];
    if (!plan || !requirement) throw new Error('No plan');
    const { id, count, entityTemplateIds } = requirement;
    const given = world.items.cards
      .of(user.id)
      .filter((card) => card.status === 'available' && entityTemplateIds.includes(card.cardTemplateId))
      .slice(0, count);
    return {
      path: `crafting/plans/${plan.id}`,
      press: () =>
        craftPlanInstant({
          plan,
          boosts: 0,
          entityIdsByRequirement: { [id]: given.map((card) => card.id) },
          close,
          planScreenId: '',
        }),
      // Equals the number of orders only because the user starts without a craft.
      count: () => slotsOf(world, user.id).length,
      done: 'Craft started successfully',
    };
  },

  'open craft': ({ connection: { world }, user }) => {
    const [plan] = craftingPlans(world);
    if (!plan) throw new Error('No plan');
    // The craft has another 10 minutes to run, so it is still unfinished when the button opens it.
    const slot = { id: 99, start: world.clock.date(), end: world.clock.date(10 * MINUTE), plan };
    // Relies on `slotsOf` returning the service's own array: a slot pushed to a copy would be
    // unknown to the service.
    (slotsOf(world, user.id) as CraftingSlot[]).push(slot);
    return {
      path: `crafting/slots/${slot.id}/open-instant`,
      press: () => boostSlot({ slot, close }),
      count: () => Number(!slotsOf(world, user.id).includes(slot)),
      done: 'Your craft has been opened',
    };
  },

  'buy coins': ({ connection: { world }, user }) => {
    if (!fundProduct) throw new Error('No product');
    const before = world.funds.of(user.id).deruduvi;
    return {
      path: `balance/fund-costs/${fundProduct.id}`,
      press: () => purchaseFundProduct({ fundProduct }),
      // The app's own `priceOf` gives the charge for one purchase, so paying twice gives 2.
      count: () => (before - world.funds.of(user.id).deruduvi) / priceOf(fundProduct),
      done: `Successfully bought ${fundProduct.name}!`,
    };
  },
} satisfies Partial<Scenarios>;
