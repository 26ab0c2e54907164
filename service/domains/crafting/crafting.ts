/*
 * Connects the crafting routes to the plans and to the workshop, which holds each user's running
 * crafts. A client reads a plan, asks which of the user's items fit, starts the craft and later
 * opens its slot. These routes mostly look things up and pass values on, while prices, items and
 * free slots are checked in the workshop.
 */
import type { RequirementUserCounts } from '@service/records';
import { notFound } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { byMint } from '../ownedItems';
import { craftingPlans } from './plans';
import { buySlot, craft, openSlot, SLOT_TYPES, slotsOf } from './workshop';

/**
 * Matches the condition in `craft`, so that the items offered here are ones it accepts.
 */
const isFree = ({ status }: { status: string }) => status === 'available';

/** Crafting: users give up several items for one card. */
export const crafting: Domain = ({ api, world }) => {
  const { catalogue, items } = world;

  const planOf = (id: number) =>
    craftingPlans(world).find((plan) => plan.id === id) ?? notFound('This plan doesn’t exist.');

  api.get('crafting/plans', ({ query }) => ({
    plans: (query.number('categoryId') ?? 1) === 1 ? craftingPlans(world) : [],
  }));
  api.post('crafting/plans/:planId', ({ path, body, user }) =>
    craft(world, user.id, planOf(path.id('planId')), body),
  );
  api.get('crafting/plans/:planId/requirements', ({ path }) => ({
    requirements: planOf(path.id('planId')).requirements,
  }));
  api.get('crafting/plans/:planId/prizes', ({ path }) => ({ prizes: planOf(path.id('planId')).prizes }));

  // Filtering makes a new array, so the sort can't reorder the list it came from.
  const freeCards = (userId: number, cardTemplateId: number) =>
    items.cards.copies(userId, cardTemplateId).filter(isFree).sort(byMint);
  const freeStickers = (userId: number, stickerTemplateId: number) =>
    items.stickers.copies(userId, stickerTemplateId).filter(isFree).sort(byMint);

  api.get(
    'crafting/plans/:planId/requirements/:requirementId/user-counts',
    ({ path, user }): RequirementUserCounts => {
      // Shows how many copies of each accepted template the user has, grouped by collection. The
      // count includes copies that aren't available, unlike the lists of free items.
      const requirementId = path.id('requirementId');
      const requirement = planOf(path.id('planId')).requirements.find(({ id }) => id === requirementId);
      if (!requirement) return notFound('This requirement doesn’t exist.');
      // A set, because the ids are tested against the templates of each collection in the
      // catalogue.
      const requested = new Set(requirement.entityTemplateIds);

      // Goes through the collections rather than the requested ids, so a template in two
      // collections appears under both.
      const ofCards = catalogue.collections.map(({ cardTemplateIds }) => ({
        cardTemplates: cardTemplateIds
          .filter((id) => requested.has(id))
          .map((id) => ({
            ...items.template(id, user.id),
            userCount: items.cards.copies(user.id, id).length,
          })),
      }));
      const ofStickers = catalogue.collections.map(({ stickerTemplateIds }) => ({
        stickerTemplates: stickerTemplateIds
          .filter((id) => requested.has(id))
          .map((id) => ({
            ...catalogue.stickerTemplate(id),
            userCount: items.stickers.copies(user.id, id).length,
          })),
      }));
      // Collections without a matching template are left out.
      return {
        cardTemplatesByCollection: ofCards.filter(({ cardTemplates }) => cardTemplates.length > 0),
        stickerTemplatesByCollection: ofStickers.filter(
          ({ stickerTemplates }) => stickerTemplates.length > 0,
        ),
      };
    },
  );

  api.get('crafting/user-cards/:cardTemplateId', ({ path, user }) => ({
    cards: freeCards(user.id, path.id('cardTemplateId')).map(items.shown),
  }));
  api.get('crafting/user-stickers/:stickerTemplateId', ({ path, user }) => ({
    stickers: freeStickers(user.id, path.id('stickerTemplateId')),
  }));

  api.get('crafting/user-slots', ({ query, user }) => ({
    slots: (query.number('categoryId') ?? 1) === 1 ? slotsOf(world, user.id) : [],
  }));
  // A missing price becomes 0 here, not undefined. That distinction matters: with a number,
  // `openSlot` compares prices, so 0 is refused while the craft still has a notable cost.
  api.post('crafting/slots/:slotId/open-instant', ({ path, body, user }) =>
    openSlot(world, user.id, path.id('slotId'), body.number('craftingcoins') ?? 0),
  );
  // Passing undefined means that the user agreed to no payment, so the craft must have finished.
  api.post('crafting/slots/:slotId/open', ({ path, user }) =>
    openSlot(world, user.id, path.id('slotId'), undefined),
  );

  api.get('crafting/slot-types', () => ({ types: SLOT_TYPES }));
  // A request without a price is refused, because `buySlot` compares it with the current one.
  api.post('crafting/slot-types/:slotTypeId/buy', ({ path, body, user }) =>
    buySlot(world, user.id, path.id('slotTypeId'), body.number('deruduvi')),
  );
};
