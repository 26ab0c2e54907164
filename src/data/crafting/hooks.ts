import { CACHE_TIMES } from '../cacheTimes';
import { queryClient } from '../queryClient';
import type { CraftingPlan } from '../records';
import { type HookOptions, useRequestWithJWT } from '../requests';
import { SHOWS_ITEMS, userItemsChanged } from '../userItems';
import {
  fetchCraftingPlanPrizes,
  fetchCraftingPlanRequirements,
  fetchCraftingPlanRequirementsUserCount,
  fetchCraftingPlans,
  fetchCraftingSlotTypes,
  fetchCraftingUserCards,
  fetchCraftingUserSlots,
  fetchCraftingUserStickers,
} from './fetchers';
import { materialOf } from './materials';

export const craftingKey = (...rest: (string | number)[]) => ['crafting', ...rest];

export const useCraftingPlans = (categoryId: number) =>
  useRequestWithJWT(
    craftingKey('plans', categoryId),
    (jwt) => fetchCraftingPlans(jwt, categoryId),
    CACHE_TIMES.catalogue,
  );

/** Call after an order for a craft, whatever its outcome. If it was refused, the plan may have changed. */
export function refreshCrafting(): void {
  userItemsChanged();
  void queryClient.invalidateQueries({ queryKey: craftingKey('plans') });
}

export const useCraftingPlanPrizes = (planId: number) =>
  useRequestWithJWT(
    craftingKey('plan', planId, 'prizes'),
    (jwt) => fetchCraftingPlanPrizes(jwt, planId),
    CACHE_TIMES.catalogue,
  );

export const useCraftingPlanRequirements = (planId: number) =>
  useRequestWithJWT(
    craftingKey('plan', planId, 'requirements'),
    (jwt) => fetchCraftingPlanRequirements(jwt, planId),
    CACHE_TIMES.catalogue,
  );

export const useCraftingPlanRequirementsUserCount = (planId: number, requirementId: number) =>
  useRequestWithJWT(
    craftingKey('plan', planId, 'requirements', 'userCount', requirementId),
    (jwt) => fetchCraftingPlanRequirementsUserCount(jwt, planId, requirementId),
    { ...CACHE_TIMES.stock, meta: SHOWS_ITEMS },
  );

export const useCraftingMaterials = ({ id: planId, requirements }: CraftingPlan) =>
  useRequestWithJWT(
    craftingKey('plan', planId, 'materials', ...requirements.map(({ id }) => id)),
    (jwt) =>
      Promise.all(
        requirements.map(async (requirement) =>
          materialOf(requirement, await fetchCraftingPlanRequirementsUserCount(jwt, planId, requirement.id)),
        ),
      ),
    { ...CACHE_TIMES.stock, meta: SHOWS_ITEMS },
  );

export const useCraftingSlotTypes = (categoryId: number) =>
  useRequestWithJWT(
    craftingKey('slotTypes', categoryId),
    (jwt) => fetchCraftingSlotTypes(jwt, categoryId),
    CACHE_TIMES.catalogue,
  );

export const useCraftingUserSlots = (categoryId: number, options: HookOptions = {}) =>
  useRequestWithJWT(craftingKey('userSlots', categoryId), (jwt) => fetchCraftingUserSlots(jwt, categoryId), {
    ...CACHE_TIMES.stock,
    meta: SHOWS_ITEMS,
    ...options,
  });

export const useCraftingUserCards = (cardTemplateId: number) =>
  useRequestWithJWT(
    craftingKey('userCards', cardTemplateId),
    (jwt) => fetchCraftingUserCards(jwt, cardTemplateId),
    { ...CACHE_TIMES.stock, meta: SHOWS_ITEMS },
  );

export const useCraftingUserStickers = (stickerTemplateId: number) =>
  useRequestWithJWT(
    craftingKey('userStickers', stickerTemplateId),
    (jwt) => fetchCraftingUserStickers(jwt, stickerTemplateId),
    { ...CACHE_TIMES.stock, meta: SHOWS_ITEMS },
  );
