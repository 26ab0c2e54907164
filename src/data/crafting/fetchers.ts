import { fetchData } from '../fetchData';
import type {
  Card,
  CraftingPlan,
  CraftingPrize,
  CraftingRequirement,
  CraftingSlot,
  CraftingSlotType,
  RequirementUserCounts,
  Sticker,
} from '../records';
import { recordsOf } from '../recordsOf';

export async function fetchCraftingPlans(jwt: string, categoryId: number) {
  const response = await fetchData<{ plans: CraftingPlan[] }>(jwt, 'crafting/plans', {
    query: { categoryId },
  });
  return recordsOf(response.plans).map((plan) => ({
    ...plan,
    requirements: recordsOf(plan.requirements),
    prizes: recordsOf(plan.prizes, 'entityTemplateIds'),
  }));
}

export const fetchCraftingPlanPrizes = async (jwt: string, planId: number) =>
  recordsOf((await fetchData<{ prizes: CraftingPrize[] }>(jwt, `crafting/plans/${planId}/prizes`)).prizes);

export const fetchCraftingPlanRequirements = async (jwt: string, planId: number) =>
  recordsOf(
    (await fetchData<{ requirements: CraftingRequirement[] }>(jwt, `crafting/plans/${planId}/requirements`))
      .requirements,
  );

export const fetchCraftingPlanRequirementsUserCount = (jwt: string, planId: number, requirementId: number) =>
  fetchData<RequirementUserCounts>(jwt, `crafting/plans/${planId}/requirements/${requirementId}/user-counts`);

export const fetchCraftingSlotTypes = async (jwt: string, categoryId: number) =>
  recordsOf(
    (await fetchData<{ types: CraftingSlotType[] }>(jwt, 'crafting/slot-types', { query: { categoryId } }))
      .types,
  );

export const fetchCraftingUserSlots = async (jwt: string, categoryId: number) =>
  recordsOf(
    (await fetchData<{ slots: CraftingSlot[] }>(jwt, 'crafting/user-slots', { query: { categoryId } })).slots,
  );

export const fetchCraftingUserCards = async (jwt: string, cardTemplateId: number) =>
  recordsOf((await fetchData<{ cards: Card[] }>(jwt, `crafting/user-cards/${cardTemplateId}/`)).cards);

export const fetchCraftingUserStickers = async (jwt: string, stickerTemplateId: number) =>
  recordsOf(
    (await fetchData<{ stickers: Sticker[] }>(jwt, `crafting/user-stickers/${stickerTemplateId}/`)).stickers,
  );
